namespace Game;

public class SkillAffectUserOnAttackAtSpawned : SkillBaseAssist
{
    public SkillArg rate;
    public SkillAffectIndex affectIndex;

    protected override void OnCreated() => throw new NotImplementedException();
}
