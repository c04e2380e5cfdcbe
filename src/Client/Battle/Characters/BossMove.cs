namespace Game;

/// <summary>
/// Something that a great demon does with his whole body: he rears up, throws himself into it, and the ground answers where he lands. He does one at a time.
/// </summary>
/// <param name="Effect">What breaks out of the ground where he lands, if anything does.</param>
/// <param name="Throwing">Seconds from when he has reared up until he lands.</param>
/// <param name="Over">Degrees by which he is bent forwards then.</param>
/// <param name="Height">How high he leaps, for a fighter of size 1.</param>
/// <param name="Lasts">Seconds in which he rears up and lands. Infinite if he lands with a blow of his hands.</param>
/// <param name="Face">What he shows as he rises for it.</param>
sealed record BossMove(string? Effect, float Throwing, float Over, float Height = 0, float Lasts = float.PositiveInfinity, string? Face = null)
{
    /// <summary>Whether it strikes a single one. All others hurl off everybody.</summary>
    public bool IsAtOne { get; private init; }

    /// <summary>Whether he brings something huge down on those whom he strikes.</summary>
    public bool Reaches { get; private init; } = true;

    /// <summary>Degrees by which he winds up his body and then swings it round.</summary>
    public float Round { get; private init; }

    /// <summary>He strikes one opponent with his hand, without rising for it before.</summary>
    public static readonly BossMove Swat = new(null, .14f, 9) { IsAtOne = true, Reaches = false, Round = -24 };

    /// <summary>He throws himself at one opponent, sweeps him away with his whole side, or jumps and stamps before him.</summary>
    public static readonly BossMove Lunge = new("thump", .16f, 30) { IsAtOne = true };
    public static readonly BossMove Sweep = new("thump", .2f, 16) { IsAtOne = true, Round = 48 };
    public static readonly BossMove Stamp = new("thump", .34f, 20, .35f) { IsAtOne = true };

    /// <summary>He puts all his strength into a leap, and hurls all off when he comes down.</summary>
    public static readonly BossMove Leap = new("wrath", .45f, 11, .45f, Face: "fierce");
    public static readonly BossMove Roar = Leap with { Lasts = .8f };

    /// <summary>He draws in his strength until it breaks out of him in another form.</summary>
    public static readonly BossMove Transform = Roar with { Effect = "stamp", Throwing = .16f, Height = 0, Reaches = false };

    public static readonly BossMove[] All = [Swat, Lunge, Sweep, Stamp, Leap, Roar, Transform];

    public bool IsRoar => float.IsFinite(Lasts);
}
