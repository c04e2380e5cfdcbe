namespace Game;

/// <summary>Sets the remaining cool-down of one of the user's skills. The default disables that skill for the rest of the fight.</summary>
public class SkillCDReseter : SkillBaseAssist
{
    [TemplateName("affects")] public SkillAffectIndex affectIndex;
    [TemplateName("skillIndex")] public int slotIndex = 2;
    public float cdTime = 100000000;

    protected override void OnCreated() => skillBase.doSkillAffectDic[affectIndex] += HandleOnSkillAffect;

    void HandleOnSkillAffect(CharacterCom character) => user.characterSkill.skillSlots[slotIndex].currentCD = cdTime;
}
