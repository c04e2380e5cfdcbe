/*
 * Lets the inherited faint handling run only for characters whose hero data matches the chosen
 * sex.
 */
namespace Game;

/// <summary>Makes characters of one sex faint.</summary>
public class SkillBuffFaintToSpecificSex : SkillBuffFaint
{
    public bool IsGirl;

    protected override void HandleOnSkillAffect(CharacterCom character)
    {
        // Without heroInfo the left side is null, which equals neither true nor false, so nothing
        // happens.
        if (character.characterState.heroInfo?.Data.IsGirl == IsGirl)
            base.HandleOnSkillAffect(character);
    }
}
