namespace Game;

/// <summary>A component of a skill's template that acts while the user prepares the skill.</summary>
public class SkillPreWarmBase : Component
{
    public virtual void OnSkillPrepare(SkillInfo info, SkillBase skillBase) { }
}
