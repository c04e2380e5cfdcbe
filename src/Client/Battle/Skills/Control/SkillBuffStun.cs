/*
 * Subscribes to one affect index and passes characters that can be stopped to BuffStun, with a
 * duration taken from their own clip.
 */
namespace Game;

/// <summary>Makes the character flinch for the length of its stun clip.</summary>
public class SkillBuffStun : SkillBaseAssist
{
    [TemplateName("affects")] public SkillAffectIndex affectIndex;
    public string buffEffect = "";
    public int IconId;
    public bool enableLevelControl = true;
    public SkillArg hitLevel, hitRate;

    protected override void OnCreated() => skillBase.doSkillAffectDic[affectIndex] += HandleOnSkillAffect;

    void HandleOnSkillAffect(CharacterCom character)
    {
        var recoil = character.characterState.StunClip;
        // The clip is tested first because its length is the duration; without one nothing
        // happens. The level check applies only when enabled.
        if (!recoil || CantBeStopped(character, "无受击效果") || enableLevelControl && !IsInReach(character, hitLevel, hitRate))
            return;
        ExplainDelay(character);
        BuffStun.Stun(character, recoil.Length, buffEffect, IconId);
    }
}
