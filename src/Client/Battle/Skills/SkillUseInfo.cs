namespace Game;

/// <summary>A fighter's wish to cast a skill.</summary>
public class SkillUseInfo
{
    /// <summary>-1 when none is pending.</summary>
    public int skillIndex;

    /// <summary>Where it is aimed.</summary>
    public Vector3 skillPosition;
    public Action? cancelSkillCallback, skillOverCallback;
    public bool runToSkillPos;
}
