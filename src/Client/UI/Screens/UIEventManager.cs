namespace GameUI;

/// <summary>The interface's own ear for what happens in the game, while the player is in it.</summary>
public class UIEventManager : Component
{
    public void RegisterListener()
    {
    }
}
