namespace Game;

public class SkillBuffReboundDamage : SkillBaseAssist
{
    public SkillAffectIndex affectIndex;
    public SkillArg time, reboundDamage, percent;
    public string buffEffect = "";

    protected override void OnCreated() => throw new NotImplementedException();
}
