/*
 * Shows one number and passes pointer events on to whoever set its callbacks. FieldCallDialog
 * gives it its number through SetData, colours its icon and turns on its effect when it is reached
 * in order, and calls PlayEffect for the closing flash.
 */
namespace GameUI;

/// <summary>A numbered point of the summoning gesture.</summary>
public class FieldCallPointItem : Component, IPointerEnter, IPointerDown, IPointerUp
{
    public Image imgIcon;
    public Image imgEffect;
    public SceneObject goEffect;
    public Tween tweenAlpha;
    public Tween tweenScale;

    /// <summary>Gets the number, the icon and the effect.</summary>
    public Action<int, Image, SceneObject>? PointerEnter;
    public Action<int>? PointerDonw;
    public Action<int>? PointerUp;

    int index;

    public void SetData(int index)
    {
        this.index = index;
        Object.Name = $"Point{index}";
        imgIcon.Sprite = imgEffect.Sprite = AtlasManager.GetSprite($"Icon_Mantra_White_{index}");
        // Only reset here, not played; PlayEffect starts them.
        tweenAlpha.Reset();
        tweenScale.Reset();
        goEffect.Active = false;
    }

    public void PlayEffect()
    {
        foreach (var tween in (ReadOnlySpan<Tween>)[tweenAlpha, tweenScale])
        {
            // Rewinds first, so that a repeated call plays from the beginning.
            tween.Reset();
            tween.Play();
        }
    }

    /// <summary>
    /// Hands over its own icon and effect, so the receiver can mark the point as reached. With no
    /// callback set, nothing happens.
    /// </summary>
    public void OnPointerEnter(PointerEvent e) => PointerEnter?.Invoke(index, imgIcon, goEffect);
    public void OnPointerDown(PointerEvent e) => PointerDonw?.Invoke(index);
    public void OnPointerUp(PointerEvent e) => PointerUp?.Invoke(index);
}
