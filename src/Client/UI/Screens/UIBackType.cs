namespace GameUI;

/// <summary>Where the player goes after a battle.</summary>
public enum UIBackType
{
    Retry,
    Next,
    Back,
    Main,
}
