namespace Game;

/// <summary>Describes a skill's aiming marker and its warning.</summary>
public class SkillRuneInfo
{
    public bool ShowPreWarn = true;

    /// <summary>A skill of the type None is cast without aiming.</summary>
    public SkillRuneType runeType;
    public Color availableColor = new(0, 1, 0), notAvailableColor = new(1, 0, 0);
    public float reachRadius = 10;
}
