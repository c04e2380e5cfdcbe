namespace Game;

public class SkillAddSimpleReboundBuff : SkillBaseAssist
{
    public SkillAffectIndex affectIndex;
    public SkillArg time, reboundDamage, percent;
    public string buffEffect = "buff_reflect";

    protected override void OnCreated() => throw new NotImplementedException();
}
