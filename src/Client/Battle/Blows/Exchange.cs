namespace Game;

/// <summary>
/// A blow that stands out, from the moment in which its striker raises his weapon for it until both have stood in it. <see cref="LeadingBlow"/> decides
/// whose turn is next, and <see cref="Dashes"/> brings both together.
/// </summary>
sealed class Exchange
{
    /// <summary>For how many real seconds both stand in it, also if the other is a giant, and for how long who has leapt at him hangs in the air.</summary>
    internal const float Stays = .65f, AtGiant = .5f, Hangs = .1f;

    /// <summary>How much later than expected the blow may fall.</summary>
    const float Late = .2f;

    /// <summary>How long after the blow its hits still belong to it, and not to the striker's next swing, which one doesn't see.</summary>
    const float Together = .3f;

    enum Stage { Raised, Flying, Landed, Over }

    Stage stage = Stage.Over;

    public CharacterRenderer Striker { get; private set; } = null!;
    public CharacterRenderer Struck { get; private set; } = null!;


    /// <summary>Whether both stand so near to each other that the weapon itself meets the other. Otherwise its light flies there.</summary>
    public bool IsNear { get; set; }

    /// <summary>What flies there, unless a shot does whose hit tells when it lands.</summary>
    public HurledLight? Light { get; set; }

    public bool IsRaised => stage == Stage.Raised;
    public bool HasLanded => stage == Stage.Landed;

    /// <summary>When the blow meets the other, or should.</summary>
    public double LandsAt { get; private set; }
    public float UntilBlow => (float)Math.Max(0, LandsAt - Time.RealNow);
    public bool IsDue => UntilBlow == 0;

    /// <summary>When both are free again.</summary>
    public double EndsAt => stage == Stage.Over ? LandsAt : LandsAt + (IsRaised ? Late : Struck.IsGiant ? AtGiant : Stays);

    public bool IsOver => stage == Stage.Over || !Striker || !Struck || Time.RealNow >= EndsAt || IsRaised && Light is null && !Striker.characterState.IsCurrentState(CharacterFSM.State.Attack);

    /// <summary>Whether who has leapt at a giant for it still is or hangs in the air.</summary>
    public bool IsInAir => !HasLanded || Time.RealNow < LandsAt + Hangs;

    public bool Has(CharacterRenderer body) => body == Striker || body == Struck;

    /// <summary>Whether somebody stands still in the blow that has fallen. Nothing stops a giant, nor whom it kills.</summary>
    public bool Holds(CharacterRenderer body) => !IsRaised && (body == Striker || body == Struck && HasLanded && !body.IsGiant && body.characterHealth.isAlive);

    /// <summary>Whether a hit that falls now is this blow's own.</summary>
    public bool Joins(CharacterRenderer by, CharacterRenderer on) =>
        !IsRaised && by == Striker && on == Struck && Time.RealNow >= LandsAt && (stage == Stage.Flying || Time.RealNow < LandsAt + Together);

    /// <summary>The blow leaves the weapon, and meets the other after so many real seconds or when its hit tells.</summary>
    public void Throw(float flight) => (stage, LandsAt) = (Stage.Flying, Time.RealNow + flight);

    /// <summary>Lets somebody raise his weapon. Objects are used again, so that a fight leaves no garbage.</summary>
    /// <param name="untilBlow">The real seconds until the blow should meet the other.</param>
    public void Begin(CharacterRenderer striker, CharacterRenderer struck, float untilBlow) =>
        (Striker, Struck, LandsAt, stage, IsNear, Light) = (striker, struck, Time.RealNow + untilBlow, Stage.Raised, false, null);

    public void Land() => (stage, LandsAt) = (Stage.Landed, Time.RealNow);

    public void End() => stage = Stage.Over;
}
