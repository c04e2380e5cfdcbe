using System.Collections;

namespace Game;

/// <summary>Changes attack power, which determines damage and healing.</summary>
public class SkillBuffAttackPower : SkillBuffForATime
{
    /// <summary>When set, the percentage applies to the power without buffs.</summary>
    public bool isOriginPower = true;

    /// <summary>Seconds until the word shows.</summary>
    public float hudDelay;

    protected override void HandleOnSkillAffect(CharacterCom c)
    {
        var origin = isOriginPower ? c.characterAttack.originPower : c.characterAttack.Power;
        StartRoutine(ShowHud(new(c, add ? "攻击提升" : "攻击下降")));
        BuffPower.ChangePower(c, Lasting(c), Change(origin), buffEffect, IconId);
    }

    IEnumerator ShowHud(HudInfo hud)
    {
        if (hudDelay > 0)
            yield return Wait.Seconds(hudDelay);
        ShowChange(hud.target, add, hud.text, hud.text);
    }
}
