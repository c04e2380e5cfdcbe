namespace GameClient;

/// <summary>How much of the effects is shown.</summary>
public enum EffectLevel
{
    Low = 1,
    Middle = 2,
    High = 3,
}
