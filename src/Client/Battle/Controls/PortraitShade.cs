namespace GameUI;

/// <summary>Lies over the portrait of a fighter until his greatest skill is ready, so that the player sees at a glance whose is.</summary>
public sealed class PortraitShade : Image
{
    const float Darkest = .22f;

    /// <summary>Real seconds in which it comes and goes.</summary>
    const float Turning = .4f;

    /// <summary>What shines round the portrait then.</summary>
    public SceneObject Light;

    protected override void OnCreated() => Color = Color.WithAlpha(0); // It would begin as a black square.

    protected override void OnFrame() =>
        Color = Color.WithAlpha(Maths.MoveTowards(Color.A, Light.Active ? 0 : Darkest, Time.RealDelta / Turning));
}
