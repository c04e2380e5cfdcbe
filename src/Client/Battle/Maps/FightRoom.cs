namespace Game;

/// <summary>How far a screen's controls reach into the fight behind it, if not as far as usual.</summary>
public class FightRoom : Component
{
    /// <summary>That of the screen that is open.</summary>
    internal static FightRoom? Shown { get; private set; }

    /// <summary>The free part, in shares of the picture from its left edge.</summary>
    public float Left = .03f, Right = .97f;

    /// <summary>Its lower and upper edge; 0 leaves one where it usually is.</summary>
    public float Bottom, Top;

    /// <summary>How much higher than usual the land of a ring and the mountains behind it are seen, as a share of the picture's height.</summary>
    public float Raised;

    /// <summary>The share of the picture's height above which no numbers and words float.</summary>
    public float Ceiling = UsualCeiling;

    /// <summary>The share below which nothing floats or lies, where the page has broad panels.</summary>
    public float Floor;

    /// <summary>The panel for which the floor is kept free, if it fades while there is nothing to read.</summary>
    public Group? Panel;

    /// <summary>Whether the player uses the page, or reads something that lies over it. Nothing great happens behind it.</summary>
    internal bool IsCovered { get; set; }

    internal float FloorNow => Panel is var panel && panel && panel.Alpha < .1f ? 0 : Floor;

    internal static float UsualCeiling => App.Television ? .77f : .8f;

    protected override void OnEnabled() => Shown = this;

    protected override void OnDisabled()
    {
        if (ReferenceEquals(Shown, this))
            Shown = null;
    }
}
