namespace Game;

/// <summary>Turns the user to the affected character and joins them with a ray.</summary>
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
