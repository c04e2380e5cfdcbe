namespace Game;

/// <summary>Turns the user to the affected character and joins them with a ray until one of them falls or the skill ends.</summary>
public class SkillYangJian03 : SkillBaseAssist
{
    [TemplateName("affects")] public SkillAffectIndex AffectIndex;
    public LineRendererTarget LineRenderer;

    CharacterCom? joined;

    protected override void OnCreated()
    {
        skillBase.doSkillAffectDic[AffectIndex] += HandleOnSkillAffect;
        skillBase.doSkillDespawn += Part;
    }

    void HandleOnSkillAffect(CharacterCom character)
    {
        joined = character;
        user.transform.LookAt(character.transform.Position);
        LineRenderer.SetTarget(character.Object);
        LineRenderer.Object.Active = true;
    }

    protected override void OnFrame()
    {
        if (joined && !(IsAlive(joined) && IsAlive(user)))
            Part();
    }

    void Part()
    {
        joined = null;
        LineRenderer.Object.Active = false;
    }
}
