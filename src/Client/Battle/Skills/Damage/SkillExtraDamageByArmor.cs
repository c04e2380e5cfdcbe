namespace Game;

/// <summary>Deals a share of the target's armour as extra damage.</summary>
public class SkillExtraDamageByArmor : SkillExtraDamage
{
    public override void DamageObjectOnce(CharacterCom character) =>
        DealExtra(character, character.characterHealth.Armor / DamageSeparate * Percent.Value(skillBase) * .01f, IsDirect);
}
