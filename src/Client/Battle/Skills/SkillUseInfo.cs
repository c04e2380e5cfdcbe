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
    internal bool isReleased;

    /// <summary>Whether the player has pressed it.</summary>
    internal bool isPressed;

    /// <summary>At whom the player has aimed. Until it is cast, the skill stays aimed at him.</summary>
    internal CharacterCom? aimedAt;

    /// <summary>How far beside him it strikes, and how far beside him one has seen its marker.</summary>
    internal Vector3 beside, marked;
}
