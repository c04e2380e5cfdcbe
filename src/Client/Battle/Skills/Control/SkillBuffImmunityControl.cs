/*
 * Subscribes to one affect index on creation and passes each character affected there to
 * BuffImmunityControl, then shows the HUD text.
 */
namespace Game;

/// <summary>Makes the character immune to control.</summary>
public class SkillBuffImmunityControl : SkillBaseAssist
{
    [TemplateName("affects")] public SkillAffectIndex AffectIndex;
    public SkillArg Time;
    public string BuffEffect = "";
    public int IconId;

    protected override void OnCreated() => skillBase.doSkillAffectDic[AffectIndex] += HandleOnSkillAffect;

    void HandleOnSkillAffect(CharacterCom character)
    {
        // Time is evaluated anew for each affected character, not once at creation.
        BuffImmunityControl.ImmunityControl(character, Time.Value(skillBase), BuffEffect, IconId);
        HUDText.SpawnBuff(character, "免疫控制");
    }
}
