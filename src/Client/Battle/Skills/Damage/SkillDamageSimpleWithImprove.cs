namespace Game;

public class SkillDamageSimpleWithImprove : SkillDamageSimple
{
    public SkillArg Percent, Value;

    protected override void OnCreated() => throw new NotImplementedException();
}
