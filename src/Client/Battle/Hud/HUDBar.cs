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

    /// <param name="factor">The share of the gap that the trailing fill closes in this frame.</param>
    protected void Trail(float hp, float factor)
    {
        const float invisible = .0005f;
        if (MathF.Abs(CenterSlider.Value - ForeSlider.Value) > invisible)
            CenterSlider.Value = Maths.Blend(CenterSlider.Value, ForeSlider.Value, factor);
        if (!isNeedHided || !hud || !hud.Active)
            return;
        timer += Time.Delta;
        if (hp <= 0)
            Object.Active = false;
        else if (timer >= ShowTime)
            hud.Active = false;
    }
}
