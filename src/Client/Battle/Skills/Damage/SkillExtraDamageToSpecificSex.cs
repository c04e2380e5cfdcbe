/*
 * Lets a character through to the inherited damage only if its hero data matches IsGirl; heroInfo
 * must not be null.
 */
namespace Game;

/// <summary>Deals extra damage to one sex.</summary>
public class SkillExtraDamageToSpecificSex : SkillExtraDamage
{
    public bool IsGirl;

    public override void HandledoSkillAffect(CharacterCom character)
    {
        if (character.characterState.heroInfo!.Data.IsGirl == IsGirl)
            base.HandledoSkillAffect(character);
    }
}
