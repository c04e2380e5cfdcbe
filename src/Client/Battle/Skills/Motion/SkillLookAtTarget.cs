/*
 * Turns the user once for each affect event of the chosen index, so he doesn't keep facing a
 * target that moves on.
 */
namespace Game;

/// <summary>Turns the user to the affected character.</summary>
public class SkillLookAtTarget : SkillBaseAssist
{
    [TemplateName("affects")] public SkillAffectIndex AffecIndex;

    protected override void OnCreated() => skillBase.doSkillAffectDic[AffecIndex] += HandleOnSkillAffect;

    void HandleOnSkillAffect(CharacterCom character) => user.transform.LookAt(character.transform.Position);
}
