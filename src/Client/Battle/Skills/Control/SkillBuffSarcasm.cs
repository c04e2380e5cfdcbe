/*
 * Subscribes to one affect index and, after an optional level check, hands the character and the
 * user to BuffSarcasm.
 */
namespace Game;

/// <summary>Taunts the character into attacking the user.</summary>
public class SkillBuffSarcasm : SkillBaseAssist
{
    [TemplateName("affects")] public SkillAffectIndex affectIndex;
    public SkillArg time;
    public string buffEffect = "";
    public int IconId;
    public bool enableLevelControl = true;
    public SkillArg hitLevel, hitRate;

    protected override void OnCreated() => skillBase.doSkillAffectDic[affectIndex] += HandleOnSkillAffect;

    void HandleOnSkillAffect(CharacterCom character)
    {
        if (enableLevelControl && !IsInReach(character, hitLevel, hitRate))
            return;
        // The configured time is scaled by the character's CalcTough factor: a time of 4 with a
        // factor of 0.5 gives 2.
        BuffSarcasm.Sarcasm(character, user, time.Value(skillBase) * GameFormula.CalcTough(character, true), buffEffect, IconId);
        HUDText.SpawnDeBuff(character, "嘲讽");
    }
}
