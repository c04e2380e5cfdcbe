namespace Game;

/// <summary>More damage than the formula says.</summary>
public class SkillDamageSimpleWithImprove : SkillDamageSimple
{
    /// <summary>Per cent, and an amount.</summary>
    public SkillArg Percent, Value;

    public override void DamageObjectOnce(CharacterCom character) =>
        Deal(character, BaseDamage(character) * (1 + Percent.Value(skillBase) * .01f) + Value.Value(skillBase), IsDirect);
}
