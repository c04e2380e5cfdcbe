namespace GameClient;

// TODO(arena): this holds only what TeamInfoDialog shows; add the rest.
/// <summary>Another player as an opponent in the arena.</summary>
public partial class ArenaEnemy : PlayerInfo
{
    public int Ranking;
    public int WinCount;
    public TeamInfo Team = new();
}
