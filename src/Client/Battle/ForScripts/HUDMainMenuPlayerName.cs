namespace Game;

/// <summary>Holds the player's name in a menu scene.</summary>
public class HUDMainMenuPlayerName : Component
{
    public WorldText textMesh;
}
