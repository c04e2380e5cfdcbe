namespace Game;

public class ScreenExploreHolder : SkillBaseAssist
{
    public Curve curve = Curve.Linear(0, 0, 1, 1);
    public float time = .5f, rangeMulti = 1;
    public bool atEnable, atSpawned;

    protected override void OnCreated() => throw new NotImplementedException();
}
