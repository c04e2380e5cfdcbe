namespace Game;

/// <summary>Sets what is left of a cool-down of the user; as it is written here, he never casts that skill again.</summary>
public class SkillCDReseter : SkillBaseAssist
{
    public SkillAffectIndex affectIndex;
    public int slotIndex = 2;
    public float cdTime = 100000000;

    protected override void OnCreated() => skillBase.doSkillAffectDic[affectIndex] += HandleOnSkillAffect;

    void HandleOnSkillAffect(CharacterCom character) => user.characterSkill.skillSlots[slotIndex].currentCD = cdTime;
}
