namespace Game;

/// <summary>Damage of which a part cures the user.</summary>
public class SkillCureWhenDamageTarget : SkillDamageSimple
{
    /// <summary>Per cent.</summary>
    public SkillArg CurePct;

    public override void DamageObjectOnce(CharacterCom character)
    {
        var damage = BaseDamage(character);
        Deal(character, damage, IsDirect);
        Heal(user, damage * CurePct.Value(skillBase) * .01f);
    }
}
