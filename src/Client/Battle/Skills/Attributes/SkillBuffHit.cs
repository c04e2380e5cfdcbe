namespace Game;

public class SkillBuffHit : SkillBaseAssist
{
    public SkillAffectIndex AcceptAffectIndex;
    public SkillArg Time;
    public bool Add;
    public SkillArg Pct, Value;
    public string BuffEffect = "";
    public int IconId;

    protected override void OnCreated() => throw new NotImplementedException();
}
