/*
 * The chosen affect event leads to a timed BuffReducePower that carries both amounts, optionally
 * restricted to monsters.
 */
namespace Game;

/// <summary>Reduces the damage that the character deals, by a percentage and a flat amount.</summary>
public class SkillBuffReducePower : SkillBuffAssist
{
    [TemplateName("affects")] public SkillAffectIndex affectIndex;
    public SkillArg Time, Percent;
    [TemplateName("value")] public SkillArg Power;
    public bool OnlyAffectMonstor;
    public string buffEffect = "";
    public int IconId;

    protected override void OnCreated() => skillBase.doSkillAffectDic[affectIndex] += OnSkillAffect;

    void OnSkillAffect(CharacterCom c)
    {
        if (OnlyAffectMonstor && !IsMonster(c))
            return;
        var percent = Percent.Value(skillBase);
        // The false marks the buff as a reduction when its duration is worked out.
        BuffReducePower.ReducePower(c, Lasting(c, false, Time), percent, Power.Value(skillBase), buffEffect, IconId);
        // Zero counts too, so a purely flat reduction is also announced; a negative percentage is
        // not.
        if (percent >= 0)
            HUDText.SpawnDeBuff(c, "输出降低");
    }
}
