namespace Game;

/// <summary>
/// Shows where something flies in each frame, also between two steps of the fight. It goes straight to its target, but in a wide picture it passes over the heads of its
/// user's comrades who stand before somebody large.
/// </summary>
class ShownFlight : Component
{
    MoveSlerpTarget flight = null!;

    /// <summary>Where it is seen first, and how high it rises on the way.</summary>
    Vector3 from;
    float arc;

    SkillBase Skill => flight.skillBase;

    internal void Begin(MoveSlerpTarget flight)
    {
        this.flight = flight;
        from = Skill.Shown.At;
        arc = Skill.skillInfo.target is var target && target && target.characterRenderer.IsEnlarged
            ? Skill.skillInfo.user!.characterRenderer.RiseOverComrades(from, flight.Aim!.Value) : 0;
        OnFrame();
    }

    protected override void OnFrame()
    {
        if (!flight || !Skill.flight || flight.Aim is not { } to)
            return;
        var share = Maths.Clamp01(Skill.Age / flight.time);
        var place = Skill.flight.Place;
        place.Position = Maths.Blend(from, to, share) + Vector3.Up * (arc * 4 * share * (1 - share));
        if (to != from)
            place.Rotation = Quaternion.Looking(to - from); // Its point goes ahead there, too.
    }
}
