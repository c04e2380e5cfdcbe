namespace Game;

/// <summary>Lets the user cast one of his skills only so many times.</summary>
public class SkillHaveUseCountLimit : SkillBaseAssist
{
    public SkillAffectIndex AffectIndex;
    public int SkillIndex, Count;

    int _useCount;

    protected override void OnCreated() => skillBase.doSkillAffectDic[AffectIndex] += HandleOnSkillAffect;

    void HandleOnSkillAffect(CharacterCom character)
    {
        if (++_useCount >= Count)
            user.characterSkill.skillSlots[SkillIndex].NoMoreChance = true;
    }
}
