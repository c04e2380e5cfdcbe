namespace Game;

/// <summary>
/// Something that a great demon does with his whole body: he rears up, throws himself into it, and the ground answers where he lands. He does one at a time, and
/// between them he stands like a tower.
/// </summary>
/// <param name="Effect">What breaks out of the ground where he lands.</param>
/// <param name="Throwing">Seconds from when he has reared up until he lands.</param>
/// <param name="Over">Degrees by which he is bent forwards then.</param>
/// <param name="Height">How high he leaps, for a fighter of size 1.</param>
/// <param name="Lasts">Seconds in which he rears up and lands. Infinite if he lands with a blow of his hands.</param>
/// <param name="Face">What he shows as he rises for it.</param>
sealed record BossMove(string Effect, float Throwing, float Over, float Height = 0, float Lasts = float.PositiveInfinity, string? Face = null)
{
    /// <summary>He throws himself at one opponent.</summary>
    public static readonly BossMove Lunge = new("thump", .16f, 25);

    /// <summary>He puts all his strength into a leap, and hurls all off when he comes down.</summary>
    public static readonly BossMove Leap = new("wrath", .45f, 11, .45f, Face: "fierce");
    public static readonly BossMove Roar = Leap with { Lasts = .8f };

    /// <summary>He draws in his strength until it breaks out of him in another form.</summary>
    public static readonly BossMove Transform = Roar with { Effect = "stamp", Throwing = .16f, Height = 0 };

    public static readonly BossMove[] All = [Lunge, Leap, Roar, Transform];

    public bool IsRoar => float.IsFinite(Lasts);

    /// <summary>Whether it strikes a single one. All others hurl off everybody.</summary>
    public bool IsAtOne => this == Lunge;
}
