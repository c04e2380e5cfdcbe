namespace Game;

/// <summary>Blurs the picture away from the middle of the screen.</summary>
public class ExploreRadiaBlurHolder : SkillScreenEffect
{
    public Curve curve = new();

    /// <summary>The duration of the curve, and the time until the blur is switched off.</summary>
    public float time, disableTime;

    protected override void Play() => QarnRadialBlur.StartAnimation(curve, time, disableTime, null, new(.5f, .5f));
}
