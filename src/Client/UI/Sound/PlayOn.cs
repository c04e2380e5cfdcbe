namespace GameClient;

/// <summary>The moment in an object's life at which it plays its sound.</summary>
public enum PlayOn
{
    OnStart,

    /// <summary>Each time it is shown.</summary>
    OnEnable,
    OnAwake,
}
