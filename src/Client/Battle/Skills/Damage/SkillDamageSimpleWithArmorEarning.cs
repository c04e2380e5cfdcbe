namespace Game;

/// <summary>Deals the formula's damage plus a share of the user's own armour.</summary>
public class SkillDamageSimpleWithArmorEarning : SkillDamageSimple
{
    /// <summary>A percentage of the armour, and a flat amount.</summary>
    [TemplateName("percent")] public SkillArg Pct;
    [TemplateName("value")] public SkillArg Earning;

    public override void DamageObjectOnce(CharacterCom character) => Deal(character,
        BaseDamage(character) + user.characterHealth.originArmor * Pct.Value(skillBase) * .01f + Earning.Value(skillBase), IsDirect);
}
