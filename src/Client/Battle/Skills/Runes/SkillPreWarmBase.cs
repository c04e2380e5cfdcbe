namespace Game;

/// <summary>Does something on a skill's template while its user prepares it.</summary>
public class SkillPreWarmBase : Component
{
    public virtual void OnSkillPrepare(SkillInfo info, SkillBase skillBase) { }
}
