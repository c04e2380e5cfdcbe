namespace Game;

/// <summary>What a hit carries along: only whether a key is there counts. Nobody changes these.</summary>
public static class HitMarks
{
    public const string Extra = "extra", Die = "die", ReBound = "ReBound";

    /// <summary>Shown as extra damage.</summary>
    public static readonly Dictionary<string, object> ForExtra = new() { [Extra] = true };

    /// <summary>Shown as a blow that kills at once.</summary>
    public static readonly Dictionary<string, object> ForDie = new() { [Die] = true };

    /// <summary>Thrown back, never to be thrown back again.</summary>
    public static readonly Dictionary<string, object> ForReBound = new() { [ReBound] = true };
}
