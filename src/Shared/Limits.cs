namespace Shared;

/// <summary>Limits that the client foretells and the server applies.</summary>
static class Limits
{
    /// <param name="rate">The VIP level's. Rates stay in single precision, as in the tables: 120 × 1.8 would otherwise fall below 216.</param>
    public static long MaxStamina(int ofLevel, float rate) => (long)(ofLevel * rate);

    /// <summary>The seconds in which a point of a slow counter comes back.</summary>
    /// <param name="rate">The VIP level's.</param>
    public static int RestoreTime(int seconds, float rate) => Math.Max(1, (int)(seconds * rate));

    /// <summary>How many more protection signs a holding in the mine takes from its holder.</summary>
    /// <param name="used">Those used on it before, which the holder no longer owns.</param>
    public static int UsableSigns(int owned, int used, int most) => Math.Clamp(most - used, 0, owned);
}
