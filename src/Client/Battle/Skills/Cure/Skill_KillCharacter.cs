namespace Game;

/// <summary>Takes all the life that is left.</summary>
public class Skill_KillCharacter : SkillStrike
{
    public SkillAffectIndex _reciveIndex;

    /// <summary>Nobody is asked before it counts.</summary>
    public bool IsIgnoreImmunity;

    protected override void OnCreated() => skillBase.doSkillAffectDic[_reciveIndex] += HandleOnSkillAffect;

    void HandleOnSkillAffect(CharacterCom character) => Deal(character, character.characterHealth.HP, true, null, IsIgnoreImmunity);
}
