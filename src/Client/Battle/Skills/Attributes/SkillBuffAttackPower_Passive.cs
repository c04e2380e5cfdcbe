namespace Game;

public class SkillBuffAttackPower_Passive : SkillBaseAssist
{
    public bool add;
    public SkillArg pct, value;
    public string buffEffect = "";
    public int IconId;

    protected override void OnCreated() => throw new NotImplementedException();
}
