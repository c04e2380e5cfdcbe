namespace Game;

public class SkillBuffVampire : SkillBaseAssist
{
    public SkillAffectIndex acceptAffectIndex;
    public bool add;
    public SkillArg time, pct, value;
    public string buffEffect = "";
    public int IconId;

    protected override void OnCreated() => throw new NotImplementedException();
}
