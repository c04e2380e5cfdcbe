namespace GameUI;

/// <summary>Lets scripts reach the play boards.</summary>
public class PlayExeMessage : Component
{
    public AdventurePlayBoard? adventure;
    public ArenaPlayBoard? arena;
}
