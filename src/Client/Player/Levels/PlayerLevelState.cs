namespace GameClient;

/// <summary>How far the player was before or after some rewards.</summary>
public class PlayerLevelState
{
    public int Level;
    public int MaxHeroLevel;
}
