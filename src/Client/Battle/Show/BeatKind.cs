namespace Game;

/// <summary>What all watch at a moment. None is the pause between two of them.</summary>
public enum BeatKind { None, March, Arrival, Exchange, Clash, GreatSkill, Wrath, Boast, Rage, Fall, Cheer, LastBlow, Victory, Portrait, Daze }

/// <summary>What each kind of beat is.</summary>
/// <param name="Priority">How much it matters that one sees it. One that matters more takes its place at once.</param>
/// <param name="Lasts">For how many seconds it is watched after its blow, if that doesn't depend on who is in it.</param>
/// <param name="IsBlow">Whether somebody strikes in it.</param>
/// <param name="HurlsAll">Whether a great demon hurls off all his opponents in it, be it with a skill or because he begins to rage.</param>
/// <param name="IsForAll">Whether it concerns all alike.</param>
/// <param name="Coming">How long before the blow one already looks to where it will land.</param>
readonly record struct BeatTraits(int Priority, float Lasts = 0, bool IsBlow = false, bool HurlsAll = false, bool IsForAll = false, float Coming = .14f)
{
    public static BeatTraits Of(BeatKind kind) => kind switch
    {
        BeatKind.Exchange => new(0, .6f, IsBlow: true),
        BeatKind.Clash => new(0, .45f),
        BeatKind.Portrait => new(1, 1.6f),
        BeatKind.Daze => new(3, .8f),
        BeatKind.Boast => new(3, .8f),
        BeatKind.GreatSkill => new(3, .8f, IsBlow: true, Coming: Finale.Flight), // What it brings comes from far.
        BeatKind.Wrath => new(3, .8f, IsBlow: true, HurlsAll: true, Coming: Tremors.Announced), // What he brings down first rises.
        BeatKind.Rage => new(3, .8f, HurlsAll: true),
        BeatKind.Fall => new(3, IsBlow: true),
        BeatKind.LastBlow => new(4),
        BeatKind.March => new(3, .1f, IsForAll: true),
        BeatKind.Cheer => new(3, .6f, IsForAll: true),
        BeatKind.Victory => new(4, float.PositiveInfinity, IsForAll: true), // When the time of a trial is up, the heroes fight on and fall.
        _ => new(3, IsForAll: true),
    };
}
