namespace GameUI;

/// <summary>The interface's own ear for what happens in the game.</summary>
public class UIEventManager : Component;
