/*
 * When the event picked by AcceptAffectIndex fires, a timed BuffDeArmor starts with a change based
 * on OriginDeArmor. SkillBuffPhysicsDeArmor inherits this behaviour, so an edit here alters both
 * components.
 */
namespace Game;

/// <summary>Changes armour penetration.</summary>
public class SkillBuffMagicDeArmor : SkillBuffAssist
{
    [TemplateName("affects")] public SkillAffectIndex AcceptAffectIndex;
    public SkillArg Time, Value;
    [TemplateName("percent")] public SkillArg Pct;
    public bool Add;
    public string BuffEffect = "";
    public int IconId;

    protected override void OnCreated() => skillBase.doSkillAffectDic[AcceptAffectIndex] += HandleOnSkillAffect;

    void HandleOnSkillAffect(CharacterCom c) =>
        BuffDeArmor.ChangeDeArmor(c, Lasting(c, Add, Time), Change(c.characterAttack.OriginDeArmor, Add, Pct, Value), BuffEffect, IconId);
}
