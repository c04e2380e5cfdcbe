namespace Game;

/// <summary>Hits one people only.</summary>
public class SkillExtraDamageToSpecificEthnic : SkillExtraDamage
{
    public EthincType EthnicType;

    public override void HandledoSkillAffect(CharacterCom character)
    {
        if (IsOf(character, EthnicType))
            base.HandledoSkillAffect(character);
    }
}
