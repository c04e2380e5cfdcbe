namespace Engine;

/// <summary>A way from some states to another one, and when it is taken.</summary>
sealed class StateChange
{
    /// <summary>By the states' numbers.</summary>
    public required bool[] From { get; init; }
    public required int To { get; init; }
    public List<FlagTest> Tests { get; } = [];

    /// <summary>The flag that is used up, -1 for none.</summary>
    public int Trigger { get; set; } = -1;

    /// <summary>Passes of the clip that must be over.</summary>
    public float After { get; set; }

    /// <summary>Seconds from one clip to the other.</summary>
    public float Fade { get; set; }

    /// <summary>Whether one of these flags, a bit each, is among those that must be on.</summary>
    public bool Asks(ulong raised)
    {
        foreach (var test in Tests)
            if (test.NeedsOn && (raised & 1ul << test.Flag) != 0)
                return true;
        return false;
    }

    public bool Holds(int state, float passes, int[] flags)
    {
        if (!From[state] || passes < After || Trigger >= 0 && flags[Trigger] == 0)
            return false;
        foreach (var test in Tests)
            if (!test.Holds(flags))
                return false;
        return true;
    }
}
