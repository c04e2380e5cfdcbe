namespace Engine;

/// <summary>A transition from some states to another, with its conditions.</summary>
sealed class StateChange
{
    /// <summary>Indexed by state.</summary>
    public required bool[] From { get; init; }
    public required int To { get; init; }
    public List<FlagTest> Tests { get; } = [];

    /// <summary>The trigger flag that the transition consumes, or -1.</summary>
    public int Trigger { get; set; } = -1;

    /// <summary>How many passes of the clip must have played.</summary>
    public float After { get; set; }

    /// <summary>The cross-fade time in seconds.</summary>
    public float Fade { get; set; }

    /// <summary>Whether the transition requires one of the flags in this bit mask to be on.</summary>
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
