/*
 * Stops both buffs when the skill affects a character, without preventing new ones.
 */
namespace Game;

/// <summary>Ends the character's immunities to control and to damage.</summary>
public class SkillBreakImmunity : SkillBaseAssist
{
    [TemplateName("affects")] public SkillAffectIndex AffectIndex;

    protected override void OnCreated() => skillBase.doSkillAffectDic[AffectIndex] += HandleOnSkillAffect;

    /// <summary>
    /// Subclasses can override this to add a condition and call the base to do the breaking.
    /// </summary>
    protected virtual void HandleOnSkillAffect(CharacterCom character)
    {
        var buffs = character.characterBuff;
        // Each buff is tested separately, so either can end without the other.
        if (buffs.BuffImmunityControl.isAffect)
            buffs.BuffImmunityControl.Stop();
        if (buffs.buffImmunity.isAffect)
            buffs.buffImmunity.Stop();
    }
}
