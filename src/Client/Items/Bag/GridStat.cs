namespace GameUI;

/// <summary>How full a room of the bag is.</summary>
public enum GridStat
{
    Empty,
    Have,
    Full,
}
