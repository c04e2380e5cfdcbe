namespace GameClient;

/// <summary>A snapshot of the player's level, taken before or after rewards.</summary>
public class PlayerLevelState
{
    public int Level;
    public int MaxHeroLevel;
}
