namespace Game;

public class SkillDamageSimpleWithArmorEarning : SkillDamageSimple
{
    public SkillArg Pct, Earning;

    protected override void OnCreated() => throw new NotImplementedException();
}
