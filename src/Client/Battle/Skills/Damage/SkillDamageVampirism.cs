namespace Game;

/// <summary>Damage that cures the user.</summary>
public class SkillDamageVampirism : SkillDamageSimple
{
    /// <summary>Above 0 the hit takes the user's part of the whole life instead of what the formula says.</summary>
    public SkillArg DamPctBaseOnHpMax;

    /// <summary>Per cent of the damage, and an amount.</summary>
    public SkillArg VampPct, VampValue;

    public override void DamageObjectOnce(CharacterCom character)
    {
        var damage = DamPctBaseOnHpMax.Value(skillBase) > 0 ? PartOfLife(character) : BaseDamage(character);
        Deal(character, damage, false);
        Heal(user, damage * VampPct.Value(skillBase) / 100 + VampValue.Value(skillBase));
    }
}
