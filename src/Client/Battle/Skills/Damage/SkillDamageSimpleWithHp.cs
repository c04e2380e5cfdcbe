namespace Game;

/// <summary>Deals the formula's damage plus a share of the target's life.</summary>
public class SkillDamageSimpleWithHp : SkillDamageBaseOnHp
{
    public override void DamageObjectOnce(CharacterCom character) => Deal(character, BaseDamage(character) + BoundedPart(character), IsDirect);
}
