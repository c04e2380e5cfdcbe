namespace Game;

public class SkillAddSimpleDisableCureBuff : SkillBaseAssist
{
    public SkillAffectIndex affectIndex;
    public SkillArg time;
    public string buffEffect = "";
    public int IconId;

    protected override void OnCreated() => throw new NotImplementedException();
}
