namespace Game;

/// <summary>A halo that heals over time. Its end stops all of the user's heals over time on the affected characters.</summary>
public class SkillBuffHoldCureHalo : SkillBuffHaloBase
{
    public SkillArg Power, Interval;

    /// <summary>The number of shares into which the power is divided.</summary>
    public int Separate = 1;
    public string BuffEffect = "";

    public override void Affect(CharacterCom c)
    {
        BuffHoldCure.HoldCure(c, user, Power.Value(skillBase), Interval.Value(skillBase), float.PositiveInfinity,
            skillBase.skillInfo.attackEarning, Separate, BuffEffect, IconId);
        alreadyAffectBuff.Add(c.characterBuff, null);
    }

    protected override void End(CharacterBuff holder, BuffOverlayInfo? overlay)
    {
        foreach (var cure in holder.buffHoldCures)
            if (cure.curer.transform == user.transform)
                cure.OnBuffStop();
    }
}
