namespace Game;

public class SkillDamageDirectByAttackCount : SkillDamageSimple
{
    public SkillArg DirectCount;

    protected override void OnCreated() => throw new NotImplementedException();
}
