/*
 * The skill's event for affectIndex triggers HandleOnSkillAffect, which derives a change from
 * originAttackSpeed and stacks it through BuffAttackSpeed.
 */
namespace Game;

/// <summary>Changes the number of attacks per second.</summary>
public class SkillBuffAttackSpeed : SkillBuffAssist
{
    [TemplateName("affects")] public SkillAffectIndex affectIndex;
    public SkillArg time, value;
    [TemplateName("percent")] public SkillArg pct;
    public bool add;
    public string buffEffect = "";
    public int IconId;

    protected override void OnCreated() => skillBase.doSkillAffectDic[affectIndex] += HandleOnSkillAffect;

    /// <summary>
    /// A percentage is taken of the origin speed, so buffs already running don't enlarge it.
    /// </summary>
    void HandleOnSkillAffect(CharacterCom c) =>
        BuffAttackSpeed.ChangeAttackSpeed(c, Lasting(c, add, time), Change(c.characterAttack.originAttackSpeed, add, pct, value), buffEffect, IconId);
}
