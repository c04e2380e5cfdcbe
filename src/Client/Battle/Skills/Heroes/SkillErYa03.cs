namespace Game;

public class SkillErYa03 : SkillBaseAssist
{
    public SkillAffectIndex AffectIndex;
    public SkillArg ExtraDamage, ExtraDamagePerHit;
    public SkillBase[] SpecificAttacks = [];

    protected override void OnCreated() => throw new NotImplementedException();
}
