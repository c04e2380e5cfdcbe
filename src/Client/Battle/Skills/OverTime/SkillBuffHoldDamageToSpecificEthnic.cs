namespace Game;

/// <summary>The same for one people.</summary>
public class SkillBuffHoldDamageToSpecificEthnic : SkillBuffHoldDamage
{
    public EthincType EthnicType;

    protected override void HandleOnSkillAffect(CharacterCom character)
    {
        if (IsOf(character, EthnicType))
            base.HandleOnSkillAffect(character);
    }
}
