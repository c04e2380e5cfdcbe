namespace GameUI;

/// <summary>How buttons fold in and out. The Init values skip the animation.</summary>
public enum TopRightButtonEffect
{
    None,
    Open,
    Close,
    InitOpen,
    InitClose,
}
