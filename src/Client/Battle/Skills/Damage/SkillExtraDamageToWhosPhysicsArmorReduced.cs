namespace Game;

/// <summary>Hits those whose armour is weakened.</summary>
public class SkillExtraDamageToWhosPhysicsArmorReduced : SkillExtraDamage
{
    public override void HandledoSkillAffect(CharacterCom character)
    {
        if (character.characterHealth.Armor < character.characterHealth.originArmor)
            base.HandledoSkillAffect(character);
    }
}
