namespace Game;

/// <summary>Damage by the formula, more than once if it earns, and a part of the life; it cures the user.</summary>
public class SkillCureWhenDamageWithHpWithSkillEarning : SkillDamageBaseOnHp
{
    /// <summary>How much of the formula's damage comes on top.</summary>
    public SkillArg Earning;

    /// <summary>Per cent of the damage.</summary>
    public SkillArg CurePct;

    public override void DamageObjectOnce(CharacterCom character)
    {
        var damage = BaseDamage(character);
        float part = Part(character), most = MaxDamage.Value(skillBase); // Here only less than 0 is no bound.
        if (most >= 0)
            part = Math.Min(part, most);
        damage = damage + part + Earning.Value(skillBase) * damage;
        Deal(character, damage, IsDirect);
        Heal(user, damage * CurePct.Value(skillBase) * .01f);
    }
}
