namespace Engine;

/// <summary>
/// Chooses the expression of a figure, so that each can be read: the strongest reason for one wins, and cuts off a weaker one at once. Any other waits until the
/// one before has been seen for a while.
/// </summary>
sealed class Feelings
{
    /// <summary>For how many real seconds an expression stays at least, and for how many when its reason has gone, as the next one often comes at once.</summary>
    const float Readable = .75f, Lingering = .12f;

    string felt = "", shown = "";
    float feels;
    double readUntil;

    public void Feel(string expression, float seconds)
    {
        if (feels <= 0 || StrengthOf(expression) >= StrengthOf(felt))
            (felt, feels) = (expression, seconds);
    }

    /// <summary>Ends what it feels, and lets any expression follow at once.</summary>
    public void Forget() => (feels, readUntil) = (0, 0);

    /// <summary>What it feels, unless there is a stronger reason for another expression.</summary>
    public string Strongest(string other, float seconds)
    {
        feels -= seconds;
        return feels > 0 && StrengthOf(felt) >= StrengthOf(other) ? felt : other;
    }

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
