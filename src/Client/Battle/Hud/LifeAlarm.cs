namespace Game;

/// <summary>Shows a warning round a fighter's portrait while his life is low, and lets his bar pulse in red.</summary>
public class LifeAlarm : Component
{
    /// <summary>The share of life below which a hero is in danger.</summary>
    public const float Low = .3f;

    public Slider life;
    public SceneObject warning;

    /// <summary>The bar's fill.</summary>
    public Image colour;

    static readonly Color dark = Color.Parse("#D81E10"), light = Color.Parse("#FF8A70");

    Color usual;

    /// <summary>The bar has got its usual colour earlier in the frame, or keeps it all the time.</summary>
    protected override void OnLateFrame()
    {
        const float period = .8f;
        var isLow = life.Object.ActiveInTree && life.Value is > 0 and < Low;
        if (isLow && !warning.Active)
            usual = colour.Color;
        else if (!isLow && warning.Active)
            colour.Color = usual;
        warning.Active = isLow;
        if (isLow)
            colour.Color = Maths.Blend(dark, light, .5f + .5f * MathF.Sin((float)(Time.RealNow % period) / period * MathF.Tau));
    }
}
