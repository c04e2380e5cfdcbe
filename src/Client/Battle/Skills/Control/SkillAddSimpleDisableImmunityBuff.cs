namespace Game;

public class SkillAddSimpleDisableImmunityBuff : SkillBaseAssist
{
    public SkillAffectIndex affectIndex;
    public SkillArg time, Arg;
    public string buffEffect = "";

    protected override void OnCreated() => throw new NotImplementedException();
}
