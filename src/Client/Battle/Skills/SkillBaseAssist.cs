namespace Game;

/// <summary>
/// A part of a skill. It hangs its handlers on the skill when it is created and never takes them off: they serve every use of
/// the copy.
/// </summary>
public abstract class SkillBaseAssist : Component
{
    /// <summary>For parts that act only when another part has switched them on.</summary>
    public bool Enable;

    /// <summary>On the same object or above.</summary>
    public SkillBase skillBase => field ? field : field = Object.GetAbove<SkillBase>(hidden: true)!;

    protected CharacterCom user => skillBase.skillInfo.user!;
}
