namespace Game;

/// <summary>A great demon sways and roars where he stands, and is gone when he bursts into light.</summary>
sealed class Collapse(Beat beat, AnimationClip dying) : Movement
{
    /// <summary>The seconds after the blow until he bursts, and the pace of his clip.</summary>
    public const float Bursts = .95f;
    const float Pace = 1.3f;

    public override bool IsOver => false;

    public override Appearance Add(Actor actor, Appearance seen)
    {
        if (!beat.HasLanded)
            return seen;
        var since = Math.Max(0, beat.SinceBlow - Beat.Stop);
        return seen with { Acting = new(dying, since * Pace) { Fade = .1f, Face = "fallen" }, Alpha = beat.SinceBlow < Bursts ? 1 : 0 };
    }
}
