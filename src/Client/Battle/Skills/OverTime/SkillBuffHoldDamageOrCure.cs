/*
 * On each affect event of the skill, Damage asks IsChosen and then either hands the effect to
 * BuffHoldDamage or returns. The answer is kept in the fighter's custom values under the skill
 * object's name, so later uses read it instead of rolling again.
 */
namespace Game;

/// <summary>Applies damage over time or does nothing. Each fighter rolls the choice once, at his first use.</summary>
public class SkillBuffHoldDamageOrCure : SkillBaseAssist
{
    const float ShortestInterval = .9f;

    [TemplateName("affects")] public SkillAffectIndex acceptAffectIndex;

    /// <summary>The chance in per cent.</summary>
    [TemplateName("rate")] public SkillArg damageRate;
    public SkillArg damage, interval, time;
    public int separate = 1;
    [TemplateName("curePercent")] public SkillArg curePct;
    [TemplateName("power")] public float damagePower;
    public string buffEffect = "";
    public int IconId;

    protected override void OnCreated() => skillBase.doSkillAffectDic[acceptAffectIndex] += Damage;

    bool IsChosen()
    {
        var (fighter, name) = (user.characterState, "Choice of " + skillBase.Object.Name);
        if (!fighter.CustomValue.ContainsKey(name))
            fighter.SetCustomValue(name, damageRate.Value(skillBase) > RandomStream.Rules.Range(0, 100));
        return fighter.GetCustomValue(name, false);
    }

    void Damage(CharacterCom character)
    {
        if (!IsChosen())
            return;
        var (seconds, pause) = (time.Value(skillBase), interval.Value(skillBase));
        // An interval of 0 would make the division below infinite.
        if (pause == 0)
            pause = ShortestInterval;
        // Counted before CalcTough scales the time: 5 seconds at an interval of 2 give 2 shares,
        // and less than one interval still gives 1.
        separate = Math.Max((int)MathF.Floor(seconds / pause), 1);
        BuffHoldDamage.HoldDamage(character, user, damage.Value(skillBase), pause, seconds * GameFormula.CalcTough(character, false),
            skillBase.skillInfo.attackEarning, separate, buffEffect, IconId);
    }
}
