namespace Game;

/// <summary>The same for one people.</summary>
public class SkillBuffFaintToSpecificEthnic : SkillBuffFaint
{
    public EthincType EthnicType;

    protected override void HandleOnSkillAffect(CharacterCom character)
    {
        if (IsOf(character, EthnicType))
            base.HandleOnSkillAffect(character);
    }
}
