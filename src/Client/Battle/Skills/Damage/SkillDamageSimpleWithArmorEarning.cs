namespace Game;

/// <summary>The user's own armour makes the blow heavier.</summary>
public class SkillDamageSimpleWithArmorEarning : SkillDamageSimple
{
    /// <summary>Per cent of the armour, and an amount.</summary>
    public SkillArg Pct, Earning;

    public override void DamageObjectOnce(CharacterCom character) => Deal(character,
        BaseDamage(character) + user.characterHealth.originArmor * Pct.Value(skillBase) * .01f + Earning.Value(skillBase), IsDirect);
}
