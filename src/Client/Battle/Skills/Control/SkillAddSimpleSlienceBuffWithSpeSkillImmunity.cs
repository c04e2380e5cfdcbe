namespace Game;

/// <summary>The same, for longer on those whom special skills spare.</summary>
public class SkillAddSimpleSlienceBuffWithSpeSkillImmunity : SkillAddSimpleSlienceBuff
{
    public float extendTime;

    protected override float ExtraTimeFor(CharacterCom character) =>
        character.characterBuff.BuffSpecialSkillImmunity.isAffect ? extendTime : 0;
}
