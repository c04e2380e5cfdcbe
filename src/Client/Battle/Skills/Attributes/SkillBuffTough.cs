/*
 * When the event picked by AffectIndex fires, the handler works out a change from the character's
 * Tough and starts a timed BuffTough with it.
 */
namespace Game;

/// <summary>Changes toughness, which shortens harmful effects.</summary>
public class SkillBuffTough : SkillBuffAssist
{
    [TemplateName("affects")] public SkillAffectIndex AffectIndex;
    public SkillArg Time, Percent, Value;
    public bool Add;
    public string BuffEffect = "";
    public int IconId;

    protected override void OnCreated() => skillBase.doSkillAffectDic[AffectIndex] += HandleOnSkillAffect;

    void HandleOnSkillAffect(CharacterCom c) =>
        BuffTough.ChangeTough(c, Lasting(c, Add, Time), Change(c.characterHealth.Tough, Add, Percent, Value), BuffEffect, IconId);
}
