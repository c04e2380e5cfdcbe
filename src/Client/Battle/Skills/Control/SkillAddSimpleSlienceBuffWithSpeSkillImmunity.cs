namespace Game;

/// <summary>Silences the character, with extra time if it is immune to special skills.</summary>
public class SkillAddSimpleSlienceBuffWithSpeSkillImmunity : SkillAddSimpleSlienceBuff
{
    [TemplateName("extraTime")] public float extendTime;

    protected override float ExtraTimeFor(CharacterCom character) =>
        character.characterBuff.BuffSpecialSkillImmunity.isAffect ? extendTime : 0;
}
