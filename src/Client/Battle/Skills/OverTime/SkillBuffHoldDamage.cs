namespace Game;

/// <summary>Applies damage over time.</summary>
public class SkillBuffHoldDamage : SkillBaseAssist
{
    [TemplateName("affects")] public SkillAffectIndex acceptAffectIndex;

    /// <summary>The total power of all ticks.</summary>
    public SkillArg damage;

    /// <summary>The bonus on the formula's damage in per cent.</summary>
    public SkillArg percent;
    public SkillArg interval, time;

    /// <summary>
    /// The number of shares into which the damage is divided. It is the number of ticks unless <see cref="customSeparate"/> is set.
    /// </summary>
    public int separate = 1;
    public bool customSeparate;
    public string buffEffect = "";
    public int IconId;

    protected override void OnCreated() => skillBase.doSkillAffectDic[acceptAffectIndex] += HandleOnSkillAffect;

    protected virtual void HandleOnSkillAffect(CharacterCom character)
    {
        var (seconds, pause) = (time.Value(skillBase), interval.Value(skillBase));
        if (!customSeparate)
            separate = (int)MathF.Floor(seconds / pause);
        seconds = (seconds + ExtraTimeFor(character)) * GameFormula.CalcTough(character, false);
        BuffHoldDamage.HoldDamage(character, user, damage.Value(skillBase), pause, seconds,
            skillBase.skillInfo.attackEarning * (1 + percent.Value(skillBase) * .01f), separate, buffEffect, IconId);
    }

    protected virtual float ExtraTimeFor(CharacterCom character) => 0;
}
