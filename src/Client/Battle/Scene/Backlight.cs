namespace Game;

/// <summary>Lets the light of an effect swallow the colours of the whole scenery, so that nothing bright floats before it.</summary>
public class Backlight : Component
{
    /// <summary>What is left of them. The alpha is the strength of the light.</summary>
    public Color Color = Color.White;

    Field? land;

    protected override void OnEnabled()
    {
        land = Scenes.Find<Field>();
        Shine(1);
    }

    protected override void OnFrame() => Shine(Particles.Opacity * Particles.Opacity); // It is gone before the last of the effect is taken away.

    protected override void OnDisabled() => Shine(0);

    void Shine(float strength)
    {
        if (land)
            land.Backlight = Color.WithAlpha(Color.A * strength);
    }
}
