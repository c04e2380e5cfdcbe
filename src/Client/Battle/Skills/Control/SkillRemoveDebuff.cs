namespace Game;

/// <summary>Takes off what harms him.</summary>
public class SkillRemoveDebuff : SkillBaseAssist
{
    public SkillAffectIndex AffectIndex;

    protected override void OnCreated() => skillBase.doSkillAffectDic[AffectIndex] += HandleOnSkillAffect;

    void HandleOnSkillAffect(CharacterCom character) => character.characterBuff.RemoveDebuff();
}
