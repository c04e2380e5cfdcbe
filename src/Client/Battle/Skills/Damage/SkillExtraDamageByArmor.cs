namespace Game;

/// <summary>As much as a part of the target's armour.</summary>
public class SkillExtraDamageByArmor : SkillExtraDamage
{
    public override void DamageObjectOnce(CharacterCom character) =>
        DealExtra(character, character.characterHealth.Armor / DamageSeparate * Percent.Value(skillBase) * .01f, IsDirect);
}
