namespace Game;

public class SkillBuffImmunityMaxDamage : SkillBuffHaloBase
{
    public SkillArg hurtMax;

    protected override void OnCreated() => throw new NotImplementedException();
}
