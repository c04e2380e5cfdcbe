namespace Engine;

/// <summary>
/// Chooses the expression of a figure, so that each can be read: the strongest reason for one wins, and cuts off a weaker one at once. Any other waits until the
/// one before has been seen for a while.
/// </summary>
sealed class Feelings
{
    /// <summary>For how many real seconds an expression stays at least, and for how many when its reason has gone, as the next one often comes at once.</summary>
    const float Readable = .75f, Lingering = .12f;

    string shown = "";
    double readUntil;

    /// <summary>The expression that is seen now.</summary>
    /// <param name="seconds">0 changes it at once.</param>
    public string Show(string wanted, float seconds)
    {
        if (wanted != shown && (seconds == 0 || Time.RealNow >= readUntil || StrengthOf(wanted) > StrengthOf(shown)))
            (shown, readUntil) = (wanted, Time.RealNow + Readable);
        else if (wanted == shown)
            readUntil = Math.Max(readUntil, Time.RealNow + Lingering);
        return shown;
    }

    static int StrengthOf(string expression) => Skeleton.Figure.Expressions.GetValueOrDefault(expression)?.Strength ?? 0;
}
