/*
 * Fills an enemy's icon, frame, boss look and star row from its definition, and opens the hero tip
 * from two kinds of input. SetData must come first, because ShowTip hands on the definition stored
 * there. Pointer press and release open and close the tip directly; while focus navigation is
 * enabled, the callbacks of the FocusItem do the same.
 */
using ZorvPlugin.Focus;

namespace GameUI;

/// <summary>An enemy of a stage with its stars. Its tip shows while it is pressed or has the focus.</summary>
public sealed class EnemyItemIcon : Component, IPointerDown, IPointerUp
{
    const float BossScale = 1.1f, BossRoom = 15;

    public Image sprIcon;
    public Image sprFrame;
    public Image[] sprStars = [];
    public SceneObject isBoss;
    public Place infoPos;
    public Text Tag;
    public Slider? sliBossLife;
    public LayoutSize? Layout;

    EnemyDef? data;

    public void SetData(EnemyDef data)
    {
        this.data = data;
        var icon = data.GetIcon();
        sprIcon.Sprite = AtlasManager.GetSprite(icon.Content);
        sprFrame.Sprite = AtlasManager.GetSprite(icon.Frame);
        isBoss.Active = data.BossType != BossType.Normal;
        Place.LocalScale = Vector3.One * (isBoss.Active ? BossScale : 1);
        if (Layout)
            Layout.PreferredWidth = isBoss.Active ? BossRoom : 0;
        StarLayout(icon.Rank ?? 0);
        Tag.Value = data.BossTag;
        if (sliBossLife)
            sliBossLife.Object.Active = false;
        // The handlers are assigned, not added, so filling the icon again leaves one of each.
        if (Object.Get<FocusItem>() is { } focus && FocusManager.Ins.Enable)
        {
            focus.OnGetFocus = ShowTip;
            focus.OnLoseFocus = HeroInfoTipDialog.Close;
        }
    }

    /// <summary>Shows this many stars in a centred row.</summary>
    public void StarLayout(int count)
    {
        // A rank above the number of star images shows them all.
        count = Math.Min(count, sprStars.Length);
        for (var i = 0; i < sprStars.Length; i++)
        {
            var star = sprStars[i].Rect;
            star.Object.Active = i < count;
            // Offsets are in star widths around 0: three stars sit at -1, 0 and 1, two at -0.5 and
            // 0.5.
            star.LocalPosition = star.LocalPosition with { X = (i - (count - 1) / 2f) * star.Width };
        }
    }

    public void OnPointerDown(PointerEvent e) => ShowTip();

    public void OnPointerUp(PointerEvent e)
    {
        HeroInfoTipDialog.Close();
        HoldTip.ExplainTap(e);
    }

    void ShowTip() => HeroInfoTipDialog.Show(data!, infoPos);
}
