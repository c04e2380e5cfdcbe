namespace GameUI;

public sealed partial class FightPrepareBoard
{
    /// <summary>The battle that the next opening prepares. It keeps its value after the board has closed.</summary>
    public static FightPrepareClass FightClass { get; set; }
}
