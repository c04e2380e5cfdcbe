/*
 * Mirrors SkillRemoveBuff: the handler registered for the affect index calls RemoveDebuff on the
 * affected character's characterBuff.
 */
namespace Game;

/// <summary>Removes the character's harmful effects.</summary>
public class SkillRemoveDebuff : SkillBaseAssist
{
    [TemplateName("affects")] public SkillAffectIndex AffectIndex;

    protected override void OnCreated() => skillBase.doSkillAffectDic[AffectIndex] += HandleOnSkillAffect;

    void HandleOnSkillAffect(CharacterCom character) => character.characterBuff.RemoveDebuff();
}
