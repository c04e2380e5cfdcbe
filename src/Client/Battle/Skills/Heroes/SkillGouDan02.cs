namespace Game;

public class SkillGouDan02 : SkillBaseAssist
{
    public SkillAffectIndex AffectIndex;
    public SkillArg Pct, Skill03DamageArg;

    protected override void OnCreated() => throw new NotImplementedException();
}
