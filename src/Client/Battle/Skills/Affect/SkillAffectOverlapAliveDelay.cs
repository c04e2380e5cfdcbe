namespace Game;

public class SkillAffectOverlapAliveDelay : SkillAffectOverlapAlive
{
    public float delay;

    protected override void OnCreated() => throw new NotImplementedException();
}
