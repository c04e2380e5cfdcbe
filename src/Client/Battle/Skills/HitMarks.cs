namespace Game;

/// <summary>
/// The marks that a hit can carry. Only the presence of a key matters. The dictionaries are shared and must not be changed.
/// </summary>
public static class HitMarks
{
    public const string Extra = "extra", Die = "die", ReBound = "ReBound";

    /// <summary>Shown as extra damage.</summary>
    public static readonly Dictionary<string, object> ForExtra = new() { [Extra] = true };

    /// <summary>Shown with the one-hit-kill mark.</summary>
    public static readonly Dictionary<string, object> ForDie = new() { [Die] = true };

    /// <summary>Marks returned damage, which is never returned again.</summary>
    public static readonly Dictionary<string, object> ForReBound = new() { [ReBound] = true };

    internal static HitLook LookOf(bool isCritical, Dictionary<string, object>? marks) =>
        marks?.ContainsKey(Extra) == true ? HitLook.Extra : isCritical ? HitLook.Critical : marks?.ContainsKey(Die) == true ? HitLook.Execution : HitLook.Usual;
}
