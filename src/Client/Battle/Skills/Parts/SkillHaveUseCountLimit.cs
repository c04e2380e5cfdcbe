namespace Game;

/// <summary>Limits how often the user can cast one of its skills.</summary>
public class SkillHaveUseCountLimit : SkillBaseAssist
{
    [TemplateName("affects")] public SkillAffectIndex AffectIndex;
    public int SkillIndex, Count;

    int _useCount;

    protected override void OnCreated() => skillBase.doSkillAffectDic[AffectIndex] += HandleOnSkillAffect;

    void HandleOnSkillAffect(CharacterCom character)
    {
        if (++_useCount >= Count)
            user.characterSkill.skillSlots[SkillIndex].NoMoreChance = true;
    }
}
