namespace Game;

/// <summary>Turns the user to whom the skill affects.</summary>
public class SkillLookAtTarget : SkillBaseAssist
{
    public SkillAffectIndex AffecIndex;

    protected override void OnCreated() => skillBase.doSkillAffectDic[AffecIndex] += HandleOnSkillAffect;

    void HandleOnSkillAffect(CharacterCom character) => user.transform.LookAt(character.transform.Position);
}
