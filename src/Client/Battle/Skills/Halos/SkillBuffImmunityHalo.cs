namespace Game;

public class SkillBuffImmunityHalo : SkillBuffHaloBase
{
    public string BuffEffect = "";
    public SkillArg ImmunityLevel, ReduceDamage;

    protected override void OnCreated() => throw new NotImplementedException();
}
