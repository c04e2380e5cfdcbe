namespace Game;

public class SkillBuffSpeedUpCD : SkillBaseAssist
{
    public SkillAffectIndex acceptAffectIndex;
    public SkillArg time;
    public bool add;
    public SkillArg value;
    public string buffEffect = "";
    public int IconId;

    protected override void OnCreated() => throw new NotImplementedException();
}
