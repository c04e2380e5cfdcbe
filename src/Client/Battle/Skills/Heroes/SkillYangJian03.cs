namespace Game;

/// <summary>The user looks at whom the skill affects, and a ray joins them.</summary>
public class SkillYangJian03 : SkillBaseAssist
{
    public SkillAffectIndex AffectIndex;
    public LineRendererTarget LineRenderer;

    protected override void OnCreated() => skillBase.doSkillAffectDic[AffectIndex] += HandleOnSkillAffect;

    void HandleOnSkillAffect(CharacterCom character)
    {
        user.transform.LookAt(character.transform.Position);
        LineRenderer.SetTarget(character.Object);
    }
}
