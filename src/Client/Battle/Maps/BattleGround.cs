namespace Game;

/// <summary>The areas of a battlefield in which a fighter may walk, for <see cref="PathAgent.Areas"/>.</summary>
public static class BattleGround
{
    /// <summary>The courts where teams meet, without the path between them.</summary>
    public const int Courts = 1;

    /// <summary>Also the path, and the areas with the number 2.</summary>
    public const int Paths = 7;

    /// <summary>The ground beside the world boss, which other players leave no more than the own team enters it.</summary>
    public const int Sides = 8;

    public const int Everywhere = -1;
}
