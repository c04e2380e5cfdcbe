/*
 * OnCreated ties the handler to the event picked by AffectIndex, and the handler starts a timed
 * BuffDeDamage on the affected character.
 */
namespace Game;

/// <summary>Changes damage reduction. The percentage applies to the character's critical strength.</summary>
public class SkillBuffDeDamage : SkillBuffAssist
{
    [TemplateName("affects")] public SkillAffectIndex AffectIndex;
    public SkillArg Time, Percent, Value;
    public bool Add;
    public string BuffEffect = "";
    public int IconId;
    public bool ShowHud = true;

    protected override void OnCreated() => skillBase.doSkillAffectDic[AffectIndex] += HandleOnSkillAffect;

    void HandleOnSkillAffect(CharacterCom c)
    {
        // CriticalLv serves only as the base for Percent here; the resulting change goes to damage
        // reduction.
        BuffDeDamage.ChangeDeDamage(c, Lasting(c, Add, Time), Change(c.characterAttack.CriticalLv, Add, Percent, Value), BuffEffect, IconId);
        if (ShowHud)
            ShowChange(c, Add, "减伤提升", "减伤下降");
    }
}
