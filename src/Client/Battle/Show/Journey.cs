namespace Game;

/// <summary>
/// The way of the <see cref="Stage"/> to the next court. It follows the heroes, who run there, and catches up with them when the viewer has first seen the last of a
/// wave fall.
/// </summary>
sealed class Journey(Place stage, Place court)
{
    /// <summary>How far the way bends out of the straight road between both courts, as a share of its length, so that all come up to the next one straight ahead.</summary>
    const float Bend = .18f;

    /// <summary>How near to the court the heroes have arrived, and the seconds by which the stage lags behind them.</summary>
    const float Near = 4.5f, Lag = .35f;

    readonly Vector3 from = stage.Position, to = court.Position, setsOut = stage.Forward, arrives = court.Forward;
    readonly float yaw = stage.Angles.Y, turn = Maths.AngleBetween(stage.Angles.Y, court.Angles.Y);
    float share, pace;

    public bool IsOver => share > .98f;

    public Vector3 At { get; private set; } = stage.Position;
    public float Heading => yaw + turn * Maths.Step(0, 1, share);

    /// <summary>Goes on by as much as the first of the heroes has.</summary>
    public void Advance(List<Actor> cast, float seconds)
    {
        var (far, left) = (Vector3.Distance(from, to), float.PositiveInfinity);
        foreach (var actor in cast)
            if (actor.IsOurs && actor.IsAlive)
                left = Math.Min(left, Vector3.Distance(actor.Body.transform.Position, to));
        var wanted = float.IsFinite(left) ? 1 - Maths.Clamp01((left - Near) / Math.Max(far - Near, Near)) : 1; // If all have fallen, it goes on to their foe.
        share = Maths.Smooth(share, Math.Max(share, wanted), ref pace, Lag, step: seconds);
        var (rest, bend) = (1 - share, far * Bend);
        At = from * (rest * rest * rest) + (from + setsOut * bend) * (3 * rest * rest * share) + (to - arrives * bend) * (3 * rest * share * share) + to * (share * share * share);
    }
}
