namespace Game;

/// <summary>The target leaps back from a blow that misses him, and smiles about it.</summary>
sealed class Evade : Movement
{
    const float High = .3f, Lasts = .5f;

    static readonly AnimationClip leap = AnimationClip.Find("act", "evade")!;

    public override bool IsOver => Age > Lasts;

    public override Appearance Add(Actor actor, Appearance seen) => seen with
    {
        At = seen.At + seen.At.Normalized * (actor.Room * During(Age, Lasts, Lasts / 2, Lasts / 2)) + Vector3.Up * (High * Arc(Maths.Clamp01(Age / Lasts))),
        Acting = seen.Acting with { Clip = leap, Time = 0, Fade = .07f, Waits = false, IsInAir = true, Face = "sly" },
    };
}
