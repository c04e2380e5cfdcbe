namespace Game;

/// <summary>Deals extra damage to characters whose armour is reduced.</summary>
public class SkillExtraDamageToWhosPhysicsArmorReduced : SkillExtraDamage
{
    public override void HandledoSkillAffect(CharacterCom character)
    {
        if (character.characterHealth.Armor < character.characterHealth.originArmor)
            base.HandledoSkillAffect(character);
    }
}
