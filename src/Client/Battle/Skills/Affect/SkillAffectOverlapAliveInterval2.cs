namespace Game;

public class SkillAffectOverlapAliveInterval2 : SkillAffectOverlapAliveDelay
{
    public SkillArg IntervalByArg;
    public float interval, during = 1;

    protected override void OnCreated() => throw new NotImplementedException();
}
