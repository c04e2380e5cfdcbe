namespace Game;

/// <summary>Deals the formula's damage with a bonus.</summary>
public class SkillDamageSimpleWithImprove : SkillDamageSimple
{
    /// <summary>The bonus in per cent and as a flat amount.</summary>
    public SkillArg Percent, Value;

    public override void DamageObjectOnce(CharacterCom character) => Deal(character, ImprovedDamage(character), IsDirect);

    protected float ImprovedDamage(CharacterCom character) => BaseDamage(character) * (1 + Percent.Value(skillBase) * .01f) + Value.Value(skillBase);
}
