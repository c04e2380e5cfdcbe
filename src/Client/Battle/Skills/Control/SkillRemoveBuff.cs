/*
 * Subscribes to one affect index on creation and leaves the removal to the characterBuff of each
 * affected character.
 */
namespace Game;

/// <summary>Removes the character's helpful effects.</summary>
public class SkillRemoveBuff : SkillBaseAssist
{
    [TemplateName("affects")] public SkillAffectIndex AffectIndex;

    protected override void OnCreated() => skillBase.doSkillAffectDic[AffectIndex] += HandleOnSkillAffect;

    void HandleOnSkillAffect(CharacterCom character) => character.characterBuff.RemoveBuff();
}
