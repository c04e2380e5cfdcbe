namespace Game;

/// <summary>Blurs the picture away from the middle of the screen.</summary>
public class ExploreRadiaBlurHolder : SkillScreenEffect
{
    public Curve curve = new();

    /// <summary>Seconds that the curve takes, and until the picture is clear again.</summary>
    public float time, disableTime;

    protected override void Play() => QarnRadialBlur.StartAnimation(curve, time, disableTime, null, new(.5f, .5f));
}
