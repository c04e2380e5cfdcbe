namespace Game;

public class SkillBuffGod : SkillBaseAssist
{
    public SkillAffectIndex AcceptAffectIndex;
    public SkillArg Time;
    public bool Add;
    public SkillArg Pct, Value;
    public string BuffEffect = "";
    public int IconId;
    public bool ShowHud = true;

    protected override void OnCreated() => throw new NotImplementedException();
}
