namespace Game;

/// <summary>What all life bars share: a fill, a second fill that trails behind it, and hiding while nothing changes.</summary>
public abstract class HUDBar : Component
{
    protected const float Unread = -1;

    /// <summary>The part that is hidden when <see cref="isNeedHided"/> is set.</summary>
    public SceneObject? hud;

    /// <summary>The bar shows only for <see cref="ShowTime"/> seconds after each change.</summary>
    public bool isNeedHided;
    public float ShowTime = .5f;
    public Slider ForeSlider;
    public Slider CenterSlider;
    public Text? valueLabel;
    public Image? iconCareer;

    protected float lastRecordHp = Unread;
    float timer;

    protected override void OnStarted()
    {
        if (isNeedHided && hud)
            hud.Active = false;
    }

    protected void Refill() => ForeSlider.Value = CenterSlider.Value = 1;

    protected void ShowChange(float hp, float max, float fill)
    {
        ForeSlider.Value = fill;
        if (valueLabel)
            valueLabel.Value = $"{hp:0}/{max:0}";
        if (isNeedHided)
        {
            timer = 0;
            if (lastRecordHp != Unread && hud)
                hud.Active = true;
        }
        lastRecordHp = hp;
    }

    /// <summary>Moves a trailing fill after the other. It arrives in the end, because a fill shows both its round ends as long as anything is left.</summary>
    /// <param name="factor">The share of the gap that it closes in this frame.</param>
    public static void Follow(Slider trail, Slider fill, float factor)
    {
        const float invisible = .002f;
        if (trail.Value != fill.Value)
            trail.Value = MathF.Abs(trail.Value - fill.Value) < invisible ? fill.Value : Maths.Blend(trail.Value, fill.Value, factor);
    }

    /// <inheritdoc cref="Follow"/>
    protected void Trail(float hp, float factor)
    {
        Follow(CenterSlider, ForeSlider, factor);
        if (!isNeedHided || !hud || !hud.Active)
            return;
        timer += Time.Delta;
        if (hp <= 0)
            Object.Active = false;
        else if (timer >= ShowTime)
            hud.Active = false;
    }
}
