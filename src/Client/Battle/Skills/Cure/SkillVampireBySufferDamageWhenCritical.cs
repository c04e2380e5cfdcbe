namespace Game;

public class SkillVampireBySufferDamageWhenCritical : SkillBaseAssist
{
    public SkillAffectIndex AffectIndex;
    public SkillArg Pct;

    protected override void OnCreated() => throw new NotImplementedException();
}
