namespace Benchmarks;

enum Deed
{
    /// <summary>Keeps a skill that stuns for the breath that the demon draws before its trick.</summary>
    Stun,

    /// <summary>Keeps skills that strike for the time.</summary>
    Save,

    /// <summary>Strikes with skills only outside the time.</summary>
    Hold,
}

/// <summary>What a player who has read the tip does about a demon's trick. The time is counted in seconds from the moment in which the trick strikes.</summary>
sealed record Advice(int Demon, int Trick, Deed Deed, float From = 0, float To = 0)
{
    static readonly Advice[] all =
    [
        new(9121, 902104, Deed.Stun),
        new(9123, 902304, Deed.Stun),
        new(9147, 904704, Deed.Stun),

        new(9149, 904904, Deed.Stun),
        new(9150, 905004, Deed.Stun),

        new(9128, 902805, Deed.Stun),
        new(9129, 902905, Deed.Stun),
        new(9151, 905104, Deed.Save, 0, 6),
        new(9153, 905305, Deed.Stun),

        new(9130, 903004, Deed.Stun),
        new(9131, 903104, Deed.Hold, 0, 6),
        new(9155, 905504, Deed.Stun),
        new(9156, 905604, Deed.Hold, 0, 5),
        new(9156, 905604, Deed.Save, 5, 9),

        new(9133, 903304, Deed.Stun),
        new(9135, 903504, Deed.Stun),
        new(9158, 905804, Deed.Stun),

        new(9136, 903604, Deed.Stun),
        new(9137, 903704, Deed.Stun),
        new(9160, 906004, Deed.Stun),
        new(9161, 906104, Deed.Save, 0, 4),

        new(9141, 904104, Deed.Stun),
        new(9165, 906504, Deed.Stun),

        new(9143, 904305, Deed.Stun),
        new(9144, 904404, Deed.Stun),
    ];

    public static Advice[] Against(int demon) => [.. all.Where(advice => advice.Demon == demon)];
}
