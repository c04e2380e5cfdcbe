namespace Game;

/// <summary>The same for women, or for men.</summary>
public class SkillBuffFaintToSpecificSex : SkillBuffFaint
{
    public bool IsGirl;

    protected override void HandleOnSkillAffect(CharacterCom character)
    {
        if (character.characterState.heroInfo?.Data.IsGirl == IsGirl)
            base.HandleOnSkillAffect(character);
    }
}
