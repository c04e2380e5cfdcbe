/*
 * OnCreated hooks the handler to the skill event picked by AffectIndex; every firing starts a
 * timed BuffCriticalLv on the affected character and, if ShowHud is set, displays whether the
 * strength rose or fell.
 */
namespace Game;

/// <summary>Changes the strength of critical hits.</summary>
public class SkillBuffCriticalLv : SkillBuffAssist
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
        BuffCriticalLv.ChangeCriticalLv(c, Lasting(c, Add, Time), Change(c.characterAttack.CriticalLv, Add, Percent, Value), BuffEffect, IconId);
        if (ShowHud)
            ShowChange(c, Add, "暴击效果提升", "暴击效果下降");
    }
}
