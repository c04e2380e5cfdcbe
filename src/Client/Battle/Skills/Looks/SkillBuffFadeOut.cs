namespace Game;

/// <summary>Tells buff effects how long the skill's buff lasts.</summary>
public class SkillBuffFadeOut : SkillBaseAssist
{
    public SkillArg Time;

    /// <summary>Takes effect the next time the effect is enabled.</summary>
    public void SetFadeTime(SceneObject node)
    {
        foreach (var closing in node.GetAllBelow<PlayAnimWhenSkillTimesUp>(hidden: true))
            closing.SkillTime = Time.Value(skillBase);
    }
}
