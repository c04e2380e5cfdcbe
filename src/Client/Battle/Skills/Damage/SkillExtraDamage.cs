namespace Game;

public class SkillExtraDamage : SkillBaseAssist
{
    public SkillAffectIndex AffectIndex;
    public int DamageSeparate = 1;
    public SkillArg DamagePower, Percent, ExtraValue;
    public bool Opposite, IsDirect;

    protected override void OnCreated() => throw new NotImplementedException();
}
