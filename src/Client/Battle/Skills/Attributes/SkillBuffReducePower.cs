namespace Game;

public class SkillBuffReducePower : SkillBaseAssist
{
    public SkillAffectIndex affectIndex;
    public SkillArg Time, Percent, Power;
    public bool OnlyAffectMonstor;
    public string buffEffect = "";
    public int IconId;

    protected override void OnCreated() => throw new NotImplementedException();
}
