namespace Game;

/// <summary>A fighter's request to cast a skill.</summary>
public class SkillUseInfo
{
    /// <summary>The slot to cast, or -1 when no request is pending.</summary>
    public int skillIndex;

    /// <summary>The aimed position.</summary>
    public Vector3 skillPosition;
    public Action? cancelSkillCallback, skillOverCallback;
    public bool runToSkillPos;
}
