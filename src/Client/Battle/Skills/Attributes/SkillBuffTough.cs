namespace Game;

public class SkillBuffTough : SkillBaseAssist
{
    public SkillAffectIndex AffectIndex;
    public SkillArg Time;
    public bool Add;
    public SkillArg Percent, Value;
    public string BuffEffect = "";
    public int IconId;

    protected override void OnCreated() => throw new NotImplementedException();
}
