/*
 * Records the hits, cures and changed traits of one fighter. The constructor subscribes to his
 * hurt and cure events, so blows note themselves, but traits are only sampled when Look is called,
 * and a change between two calls goes unseen. Forget empties the records and leaves the
 * subscriptions and Start as they are.
 */
using Game;
using GameClient;

namespace Tests.Battle.Skills;

/// <summary>Notes what happens to one fighter while a skill works.</summary>
sealed class Witness
{
    /// <param name="Ticks">Whether the hit or the cure came from an effect over time.</param>
    public readonly record struct Blow(double At, float Amount, bool Extra, bool Ticks);

    /// <summary>A change of an attribute: its peak, and when it was first and last seen.</summary>
    public record struct Change(float Peak, double From, double To);

    /// <summary>
    /// Runs parallel to Trait.All: the same index means the same trait.
    /// </summary>
    readonly Change[] changes = new Change[Trait.All.Length];

    public Witness(CharacterHealth fighter)
    {
        Fighter = fighter;
        Start = fighter.transform.Position;
        fighter.doHurt += (_, damage, _, _, marks) =>
        {
            if (fighter.characterBuff.buffHoldDamages.Exists(IsTicking))
                Hits.Add(new(Time.Now, damage, false, true));
            else
                Hits.Add(new(Time.Now, damage, marks?.ContainsKey(HitMarks.Extra) == true, false));
        };
        fighter.doCure += (life, _) => Cures.Add(new(Time.Now, life, false, fighter.characterBuff.buffHoldCures.Exists(IsTicking)));
    }

    public CharacterHealth Fighter { get; }
    public Vector3 Start { get; }
    public List<Blow> Hits { get; } = [];
    public List<Blow> Cures { get; } = [];

    public string Name => Fighter.characterState.heroInfo!.Data.Data.Name;
    public EthincType People => Fighter.characterState.heroInfo!.Data.Ethnic;
    public bool IsChanged => changes.Any(change => change.From > 0) || Hits.Exists(hit => hit.Extra) || Fighter.characterBuff.buffHoldDamages.Count > 0;

    /// <summary>
    /// Takes a buff as the source of a blow if its interval timer stands at zero although the buff
    /// has already been running.
    /// </summary>
    static bool IsTicking(BuffOverTime buff) => buff is { timerInterval: 0, timer: > 0 };

    /// <summary>
    /// Gives null for a trait that was not seen to change. A trait outside All has index -1 and
    /// throws.
    /// </summary>
    public Change? this[Trait trait] => changes[Array.IndexOf(Trait.All, trait)] is { From: > 0 } change ? change : null;

    public void Look()
    {
        for (var i = 0; i < changes.Length; i++)
        {
            var now = Trait.All[i].Change(Fighter);
            if (Math.Abs(now) < .01f)
                continue;
            // The reference is needed because Change is a struct: writing to a copy would leave
            // the array untouched.
            ref var change = ref changes[i];
            if (change.From == 0)
                change.From = Time.Now;
            change.To = Time.Now;
            // Compares sizes but keeps the sign: after 10, a reading of -30 becomes the peak.
            if (Math.Abs(now) > Math.Abs(change.Peak))
                change.Peak = now;
        }
    }

    public void Forget()
    {
        Hits.Clear();
        Cures.Clear();
        Array.Clear(changes);
    }
}
