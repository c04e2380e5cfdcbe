/*
 * When the event picked by AcceptAffectIndex fires, the handler starts a timed BuffHit on the
 * affected character.
 */
namespace Game;

/// <summary>Changes the hit rating.</summary>
public class SkillBuffHit : SkillBuffAssist
{
    [TemplateName("affects")] public SkillAffectIndex AcceptAffectIndex;
    public SkillArg Time, Value;
    [TemplateName("percent")] public SkillArg Pct;
    public bool Add;
    public string BuffEffect = "";
    public int IconId;

    protected override void OnCreated() => skillBase.doSkillAffectDic[AcceptAffectIndex] += HandleOnSkillAffect;

    /// <summary>
    /// The percentage refers to OriginHit, so hit buffs already running don't enlarge the change.
    /// </summary>
    void HandleOnSkillAffect(CharacterCom c) =>
        BuffHit.ChangeHit(c, Lasting(c, Add, Time), Change(c.characterAttack.OriginHit, Add, Pct, Value), BuffEffect, IconId);
}
