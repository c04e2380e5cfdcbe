namespace Game;

/// <summary>How a skill is aimed and how it warns.</summary>
public class SkillRuneInfo
{
    public bool ShowPreWarn = true;

    /// <summary>None is cast without aiming.</summary>
    public SkillRuneType runeType;
    public Color availableColor = new(0, 1, 0), notAvailableColor = new(1, 0, 0);
    public float reachRadius = 10;
}
