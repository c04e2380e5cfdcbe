namespace Game;

public class SkillXiaoBaiLong01 : SkillBaseAssist
{
    public SkillAffectIndex AfecIndex;
    public SkillArg Percent, Skill01DamageArg;

    protected override void OnCreated() => throw new NotImplementedException();
}
