namespace Game;

public class SkillBuffAttackPower : SkillBaseAssist
{
    public SkillAffectIndex acceptAffectIndex;
    public bool add, isOriginPower = true;
    public SkillArg time, pct, value;
    public string buffEffect = "";
    public int IconId;
    public float hudDelay;

    protected override void OnCreated() => throw new NotImplementedException();
}
