namespace Game;

public class SkillAffectOverlapAliveOnAttackAtSpawned : SkillAffectOverlapAlive
{
    public SkillArg rate;

    protected override void OnCreated() => throw new NotImplementedException();
}
