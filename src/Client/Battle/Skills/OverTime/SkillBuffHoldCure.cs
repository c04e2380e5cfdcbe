namespace Game;

/// <summary>Applies healing over time.</summary>
public class SkillBuffHoldCure : SkillBaseAssist
{
    [TemplateName("affects")] public SkillAffectIndex acceptAffectIndex;

    /// <summary>The total power of all ticks.</summary>
    public SkillArg power;
    public SkillArg interval, time;

    /// <summary>The number of shares into which the power is divided.</summary>
    public int separate = 1;
    public string buffEffect = "";
    public int IconId;

    protected override void OnCreated() => skillBase.doSkillAffectDic[acceptAffectIndex] += HandleOnSkillAffect;

    void HandleOnSkillAffect(CharacterCom character) =>
        BuffHoldCure.HoldCure(character, user, power.Value(skillBase), interval.Value(skillBase), time.Value(skillBase), Earning, separate, buffEffect, IconId);

    /// <summary>A factor on the user's power.</summary>
    protected virtual float Earning => skillBase.skillInfo.attackEarning;
}
