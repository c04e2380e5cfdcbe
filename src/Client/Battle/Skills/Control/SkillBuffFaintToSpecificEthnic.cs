/*
 * Puts a race test before the inherited faint handling, which is skipped entirely when the test
 * fails.
 */
namespace Game;

/// <summary>Makes characters of one race faint.</summary>
public class SkillBuffFaintToSpecificEthnic : SkillBuffFaint
{
    public EthincType EthnicType;

    protected override void HandleOnSkillAffect(CharacterCom character)
    {
        if (IsOf(character, EthnicType))
            base.HandleOnSkillAffect(character);
    }
}
