namespace Game;

public class SkillBuffImmunityControl : SkillBaseAssist
{
    public SkillAffectIndex AffectIndex;
    public SkillArg Time;
    public string BuffEffect = "";
    public int IconId;

    protected override void OnCreated() => throw new NotImplementedException();
}
