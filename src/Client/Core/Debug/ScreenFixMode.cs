namespace GameClient;

/// <summary>Which side of the design resolution fills the screen.</summary>
public enum ScreenFixMode
{
    FixedWidth,
    FixedHeight,
}
