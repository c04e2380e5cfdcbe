namespace Game;

/// <summary>A shock wave from the middle of the screen.</summary>
public class ScreenExploreHolder : SkillScreenEffect
{
    public Curve curve = Curve.Linear(0, 0, 1, 1);
    public float time = .5f, rangeMulti = 1;

    protected override void Play() => QarnScreenExplore.Explore(curve, new(.5f, .5f), time, rangeMulti);
}
