namespace Game;

public class SkillCureByUserMagicAttack : SkillBaseAssist
{
    public SkillAffectIndex affectIndex;
    public SkillArg powerPct, powerFixed;
    public SceneObject? cureEffect;

    protected override void OnCreated() => throw new NotImplementedException();
}
