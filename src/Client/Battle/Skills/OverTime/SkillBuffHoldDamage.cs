namespace Game;

/// <summary>Damage again and again.</summary>
public class SkillBuffHoldDamage : SkillBaseAssist
{
    public SkillAffectIndex acceptAffectIndex;

    /// <summary>Of all ticks together.</summary>
    public SkillArg damage;
    public SkillArg interval, time;

    /// <summary>Into how many shares the damage is divided: as many as there are ticks, unless the template says it.</summary>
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
        BuffHoldDamage.HoldDamage(character, user, damage.Value(skillBase), pause, seconds, skillBase.skillInfo.attackEarning, separate, buffEffect, IconId);
    }

    protected virtual float ExtraTimeFor(CharacterCom character) => 0;
}
