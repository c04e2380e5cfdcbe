namespace GameClient;

/// <summary>The quality of visual effects.</summary>
public enum EffectLevel
{
    Low = 1,
    Middle = 2,
    High = 3,
}
