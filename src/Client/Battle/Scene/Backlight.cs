namespace Game;

/// <summary>
/// Lets the light of an effect swallow the colours of the whole scenery, and holds the effect behind those who fight, as large as the picture.
/// </summary>
public class Backlight : Component
{
    /// <summary>What is left of the scenery's colours. The alpha is the strength of the light.</summary>
    public Color Color = Color.White;

    /// <summary>The middle of those before whom it stands.</summary>
    internal Vector3 Behind;

    /// <summary>How far behind them it stands, in metres.</summary>
    internal float Room;

    Field? land;

    /// <summary>Gives what is left of the scenery a part of a colour.</summary>
    internal void Tint(Color light)
    {
        const float share = .3f, dark = .6f;
        Color = Maths.Blend(Color, light * dark, share).WithAlpha(Color.A);
    }

    protected override void OnEnabled()
    {
        land = Scenes.Find<Field>();
        Shine(1);
    }

    protected override void OnFrame() => Shine(Particles.Opacity * Particles.Opacity); // It is gone before the last of the effect is taken away.

    protected override void OnLateFrame() => FillPicture();

    /// <summary>Stands where the camera looks now.</summary>
    internal void FillPicture()
    {
        const float broad = .85f;
        if (!(Camera.Main is var camera && camera))
            return;
        var view = camera.Place;
        var away = Vector3.Dot(Behind - view.Position, view.Forward) + Room;
        Place.Position = view.Position + view.Forward * away;
        Place.LocalScale = Vector3.One * (2 * away * MathF.Tan(camera.FieldOfView / 2 * Maths.ToRadians) * MathF.Max(1, broad * App.Width / App.Height));
    }

    protected override void OnDisabled() => Shine(0);

    void Shine(float strength)
    {
        if (land)
            land.Backlight = Color.WithAlpha(Color.A * strength);
    }
}
