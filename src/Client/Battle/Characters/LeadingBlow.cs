namespace Game;

/// <summary>
/// Where two teams meet, one blow at a time stands out, so that one sees at every moment who strikes whom: both stand still in it for a moment, joined by
/// its light. The blows of all others have none.
/// </summary>
static class LeadingBlow
{
    /// <summary>For how many real seconds both stand still.</summary>
    internal const float Stays = .55f;

    /// <summary>How long a swing may take before another one leads.</summary>
    const float Swing = .8f;

    /// <summary>How long before their end the next one may raise his weapon.</summary>
    const float Raising = .25f;

    static CharacterRenderer? striker, victim;
    static double until;

    /// <summary>Whether this is a fight in which only one blow at a time shines.</summary>
    public static bool Applies => ArenaSpawn.Ins && GameModeGlory.Ins is null && Client.Game.Mode != GameMode.Tutorial;

    /// <summary>Whether the next swing may lead. A great skill is seen without other blows.</summary>
    public static bool IsFree => Applies && !HighLightCamera.IsTaken && !(Time.RealNow < until && until < Time.RealNow + Swing * 2);

    public static void Begin(CharacterRenderer striker, CharacterRenderer victim)
    {
        (LeadingBlow.striker, LeadingBlow.victim, until) = (striker, victim, Time.RealNow + Swing);
    }

    /// <summary>Returns whether a hit is that of the leading blow, which then has fallen.</summary>
    public static bool Falls(CharacterRenderer by, CharacterRenderer on)
    {
        if (by != striker || on != victim)
            return false;
        (striker, victim, until) = (null, null, Time.RealNow + Stays - Raising);
        return true;
    }
}
