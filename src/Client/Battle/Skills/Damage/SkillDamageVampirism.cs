namespace Game;

/// <summary>Deals damage with a bonus and heals the user.</summary>
public class SkillDamageVampirism : SkillDamageSimpleWithImprove
{
    /// <summary>
    /// If it is above 0, the hit deals the user's <see cref="CharacterAttack.DirectDamagePercentage"/> of the target's maximum life.
    /// </summary>
    [TemplateName("damagePercentBaseOnHpMax")] public SkillArg DamPctBaseOnHpMax;

    /// <summary>The healing in per cent of the damage and as a flat amount.</summary>
    [TemplateName("curePercent")] public SkillArg VampPct;
    [TemplateName("cureValue")] public SkillArg VampValue;

    public override void DamageObjectOnce(CharacterCom character)
    {
        var damage = DamPctBaseOnHpMax.Value(skillBase) > 0 ? PartOfLife(character) : ImprovedDamage(character);
        Deal(character, damage, false);
        Heal(user, damage * VampPct.Value(skillBase) / 100 + VampValue.Value(skillBase));
    }
}
