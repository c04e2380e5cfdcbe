namespace Game;

public enum ResObjectType
{
    /// <summary>The name is a path below UI/HUD/ for this value and below effect/ for the next.</summary>
    HUD, Effect,

    /// <summary>The name is the full path of a built-in resource.</summary>
    ResLoad,
}
