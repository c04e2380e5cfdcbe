namespace Game;

public class SkillBuffAttackSpeed : SkillBaseAssist
{
    public SkillAffectIndex affectIndex;
    public SkillArg time;
    public bool add;
    public SkillArg pct, value;
    public string buffEffect = "";
    public int IconId;

    protected override void OnCreated() => throw new NotImplementedException();
}
