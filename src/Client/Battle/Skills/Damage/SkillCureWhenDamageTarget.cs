namespace Game;

/// <summary>Deals damage and heals the user by a share of it.</summary>
public class SkillCureWhenDamageTarget : SkillDamageSimple
{
    /// <summary>The healing in per cent of the damage.</summary>
    [TemplateName("curePercent")] public SkillArg CurePct;

    public override void DamageObjectOnce(CharacterCom character)
    {
        var damage = BaseDamage(character);
        Deal(character, damage, IsDirect);
        Heal(user, damage * CurePct.Value(skillBase) * .01f);
    }
}
