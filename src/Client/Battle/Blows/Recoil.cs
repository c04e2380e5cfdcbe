namespace Game;

/// <summary>
/// Throws a figure back from a blow, the harder the longer, and lets it come back. A hard one lifts it off its feet. It lands in a crouch and slides to its place.
/// </summary>
sealed class Recoil(Figure figure)
{
    /// <summary>The share of the way that is left after a second is e to minus this, when it is thrown, when it comes back and when it slides back.</summary>
    const float Throwing = 45, Returning = 9, Sliding = 6;

    const float Least = .01f;

    /// <summary>Who is farther off his feet isn't thrown again by blows that are no harder. They would hold him there.</summary>
    const float Standing = .12f;

    /// <summary>
    /// The force from which on it flies, how high a force of 1 throws it in parts of its height, for which share of its stay, and in how many seconds it crouches
    /// and rises. Harder blows throw it much higher.
    /// </summary>
    const float Flying = .8f, High = .3f, InAir = .45f, Crouching = .07f, Rising = .22f;

    /// <summary>Who is struck after another reels in another way.</summary>
    static int reeling;

    Vector3 blow;
    float left;
    double beganAt, staysUntil;
    bool flies, isOver;

    /// <summary>Called when it comes down from a flight.</summary>
    public Action? Landed { get; init; }

    /// <param name="way">The direction on the ground, no longer than 1.</param>
    /// <param name="force">1 for a hard blow.</param>
    /// <param name="room">The share of the way for which there is room.</param>
    /// <param name="stays">For how many real seconds he stays there at least.</param>
    /// <param name="after">For how many real seconds he still stands frozen in the blow.</param>
    public void Start(Vector3 way, float force, float room, float stays = 0, float after = 0)
    {
        if (figure.Blow.Length > Standing && force <= blow.Length * 1.1f)
            return;
        blow = way * force;
        figure.Reeling = reeling++ & int.MaxValue;
        figure.Room = room;
        left = .08f + .12f * force;
        (beganAt, staysUntil) = (Time.RealNow + after, Time.RealNow + stays);
        (flies, isOver) = (force >= Flying && stays > 0, false);
    }

    /// <summary>Throws it otherwise than it was to be thrown, as long as it still stands frozen in the blow.</summary>
    public void Weigh(float force)
    {
        if (Time.RealNow < beganAt)
            (blow, flies) = (blow.Normalized * force, force >= Flying);
    }

    public void EndStay() => (beganAt, staysUntil) = (Math.Min(beganAt, Time.RealNow), Math.Min(staysUntil, Time.RealNow));

    /// <summary>Lets it come back at once, however slow the time is.</summary>
    public void End()
    {
        EndStay();
        (left, isOver) = (0, true);
    }

    public void Advance()
    {
        const float crushing = .03f, springing = .08f;
        var isFrozen = Time.RealNow < beganAt;
        figure.Crushed = Maths.MoveTowards(figure.Crushed, isFrozen ? 1 : 0, Time.RealDelta / (isFrozen ? crushing : springing));
        if (isFrozen)
            return;
        left -= Time.Delta;
        var inAir = flies && Time.RealNow < staysUntil ? (float)((Time.RealNow - beganAt) / (staysUntil - beganAt)) / InAir : 1;
        if (flies && inAir >= 1)
        {
            flies = false;
            Landed?.Invoke();
        }
        // It shoots up, hangs in the air and drops.
        figure.Risen = flies ? High * MathF.Pow(blow.Length, 3) * (1 - MathF.Pow(2 * inAir - 1, 4)) : Maths.MoveTowards(figure.Risen, 0, Time.RealDelta / Crouching);
        var slides = blow.Length >= Flying && !flies && Time.RealNow < staysUntil;
        figure.Catching = Maths.MoveTowards(figure.Catching, slides ? 1 : 0, Time.RealDelta / (slides ? Crouching : Rising));
        var (wanted, pace) = slides ? (Vector3.Zero, Sliding) : left > 0 || Time.RealNow < staysUntil ? (blow, Throwing) : (Vector3.Zero, Returning);
        var now = Maths.Blend(figure.Blow, wanted, 1 - MathF.Exp(-pace * (isOver ? Time.RealDelta : Time.Delta)));
        figure.Blow = left > 0 || now.Length > Least ? now : Vector3.Zero;
    }
}
