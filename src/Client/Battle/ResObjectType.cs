namespace Game;

public enum ResObjectType
{
    /// <summary>Below UI/HUD/ and effect/.</summary>
    HUD, Effect,

    /// <summary>Any path of what the game came with.</summary>
    ResLoad,
}
