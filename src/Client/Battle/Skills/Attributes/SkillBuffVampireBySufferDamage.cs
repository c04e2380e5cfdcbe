namespace Game;

public class SkillBuffVampireBySufferDamage : SkillBaseAssist
{
    public SkillAffectIndex AffectIndex;
    public SkillArg Time, Percent;
    public string BuffEffect = "";
    public int IconId;

    protected override void OnCreated() => throw new NotImplementedException();
}
