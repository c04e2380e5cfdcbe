namespace Game;

public class SkillBuffDeCritical : SkillBaseAssist
{
    public SkillAffectIndex acceptAffectIndex;
    public SkillArg time;
    public bool add;
    public SkillArg pct, value;
    public string buffEffect = "";
    public int IconId;
    public bool ShowHud = true;

    protected override void OnCreated() => throw new NotImplementedException();
}
