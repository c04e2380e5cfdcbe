namespace Game;

/// <summary>Applies damage over time to one race.</summary>
public class SkillBuffHoldDamageToSpecificEthnic : SkillBuffHoldDamage
{
    public EthincType EthnicType;

    protected override void HandleOnSkillAffect(CharacterCom character)
    {
        if (IsOf(character, EthnicType))
            base.HandleOnSkillAffect(character);
    }
}
