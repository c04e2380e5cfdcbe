namespace Game;

/// <summary>Cures again and again.</summary>
public class SkillBuffHoldCure : SkillBaseAssist
{
    public SkillAffectIndex acceptAffectIndex;

    /// <summary>Of all ticks together.</summary>
    public SkillArg power;
    public SkillArg interval, time;

    /// <summary>Into how many shares the power is divided.</summary>
    public int separate = 1;
    public string buffEffect = "";
    public int IconId;

    protected override void OnCreated() => skillBase.doSkillAffectDic[acceptAffectIndex] += HandleOnSkillAffect;

    void HandleOnSkillAffect(CharacterCom character) =>
        BuffHoldCure.HoldCure(character, user, power.Value(skillBase), interval.Value(skillBase), time.Value(skillBase), Earning, separate, buffEffect, IconId);

    /// <summary>How much of the user's own power counts.</summary>
    protected virtual float Earning => skillBase.skillInfo.attackEarning;
}
