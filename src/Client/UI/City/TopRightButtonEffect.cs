namespace GameUI;

/// <summary>How buttons come and go; the last two at once.</summary>
public enum TopRightButtonEffect
{
    None,
    Open,
    Close,
    InitOpen,
    InitClose,
}
