namespace GameUI;

/// <summary>The screen that a chat strip or chat button sits on; it decides which channels the widget shows.</summary>
public enum ChatInType
{
    MainMenu,
    Adventure,
    WorldBoss,
}
