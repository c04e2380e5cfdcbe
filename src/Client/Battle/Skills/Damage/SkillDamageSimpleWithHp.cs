namespace Game;

/// <summary>Damage by the formula and a part of the life.</summary>
public class SkillDamageSimpleWithHp : SkillDamageBaseOnHp
{
    public override void DamageObjectOnce(CharacterCom character) => Deal(character, BaseDamage(character) + BoundedPart(character), IsDirect);
}
