namespace Game;

public class SkillBuffMoveSpeed : SkillBaseAssist
{
    public SkillAffectIndex acceptAffectIndex;
    public SkillArg time;
    public bool add;
    public SkillArg pct, value;
    public string buffEffect = "";
    public int IconId;
    public ZeroSpeedType ZeroSpeedType;

    protected override void OnCreated() => throw new NotImplementedException();
}
