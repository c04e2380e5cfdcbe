using System.Collections;

namespace Game;

/// <summary>Changes attack power, which determines damage and healing.</summary>
public class SkillBuffAttackPower : SkillBuffAssist
{
    [TemplateName("affects")] public SkillAffectIndex acceptAffectIndex;
    public SkillArg time, value;
    [TemplateName("percent")] public SkillArg pct;
    public bool add;

    /// <summary>When set, the percentage applies to the power without buffs.</summary>
    public bool isOriginPower = true;
    public string buffEffect = "";
    public int IconId;

    /// <summary>Seconds until the word shows.</summary>
    public float hudDelay;

    protected override void OnCreated() => skillBase.doSkillAffectDic[acceptAffectIndex] += HandleOnSkillAffect;

    void HandleOnSkillAffect(CharacterCom c)
    {
        var origin = isOriginPower ? c.characterAttack.originPower : c.characterAttack.Power;
        StartRoutine(ShowHud(new(c, add ? "攻击提升" : "攻击下降")));
        BuffPower.ChangePower(c, Lasting(c, add, time), Change(origin, add, pct, value), buffEffect, IconId);
    }

    IEnumerator ShowHud(HudInfo hud)
    {
        if (hudDelay > 0)
            yield return Wait.Seconds(hudDelay);
        ShowChange(hud.target, add, hud.text, hud.text);
    }
}
