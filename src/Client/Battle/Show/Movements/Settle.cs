namespace Game;

/// <summary>Brings somebody to where he stands from where he was before. If that is far, he leaps.</summary>
sealed class Settle(Vector3 way) : Movement
{
    /// <summary>The metres from which on it is a leap, how high the farthest leaps are, and the seconds in which he is there.</summary>
    const float Far = .7f, High = .45f, Step = .16f, Leap = .34f;

    readonly bool isLeap = way.Length > Far;

    float Lasts => isLeap ? Leap : Step;

    public override bool IsOver => Age > Lasts;

    public override Appearance Add(Actor actor, Appearance seen)
    {
        var at = seen.At + way * Maths.Step(Lasts, 0, Age);
        if (!isLeap)
            return seen with { At = at };
        return seen with { At = at + Vector3.Up * (High * Arc(Maths.Clamp01(Age / Lasts))), Acting = seen.Acting with { IsInAir = true, Waits = false } };
    }
}
