namespace Game;

/// <summary>Deals exactly the character's remaining life as direct damage.</summary>
public class Skill_KillCharacter : SkillStrike
{
    [TemplateName("affects")] public SkillAffectIndex _reciveIndex;

    /// <summary>Whether the hit skips <see cref="CharacterHealth.onBeforeHurt"/>.</summary>
    public bool IsIgnoreImmunity;

    protected override void OnCreated() => skillBase.doSkillAffectDic[_reciveIndex] += HandleOnSkillAffect;

    void HandleOnSkillAffect(CharacterCom character) => Deal(character, character.characterHealth.HP, true, null, IsIgnoreImmunity);
}
