namespace Game;

public class SkillBuffDeDamage : SkillBaseAssist
{
    public SkillAffectIndex AffectIndex;
    public SkillArg Time;
    public bool Add;
    public SkillArg Percent, Value;
    public string BuffEffect = "";
    public int IconId;
    public bool ShowHud = true;

    protected override void OnCreated() => throw new NotImplementedException();
}
