namespace Game;

public class SkillBuffMagicArmor : SkillBaseAssist
{
    public SkillAffectIndex acceptAffectIndex;
    public SkillArg time;
    public bool add;
    public SkillArg pct, value;
    public string buffEffect = "";
    public int IconId;

    protected override void OnCreated() => throw new NotImplementedException();
}
