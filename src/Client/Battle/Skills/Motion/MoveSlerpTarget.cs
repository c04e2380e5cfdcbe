namespace Game;

/// <summary>
/// Lets the skill fly to its target. What is seen of it goes straight there, but in a wide picture it passes over the heads of its user's comrades who stand
/// before a giant.
/// </summary>
public class MoveSlerpTarget : SkillBaseAssist
{
    [TemplateName("point")] public MountPointType MountPoint;

    /// <summary>The flight time in seconds, and the speed in units per second once the target is gone.</summary>
    public float time = .5f, moveForwardMulti = 10;

    HomingFlight flight;

    /// <summary>Where it is seen first, and how high it rises on the way.</summary>
    Vector3 from;
    float arc;

    protected override void OnCreated()
    {
        Object.Add<ShownFlight>().Flight = this;
        skillBase.doSkillSpawned += Begin;
    }

    void Begin()
    {
        flight.Start(skillBase, Place.Position, MountPoint);
        from = skillBase.SeenAt;
        arc = skillBase.skillInfo.target is var target && target && target.characterRenderer.IsGiant ? user.characterRenderer.RiseOverComrades(from, flight.Aim!.Value) : 0;
        Show();
    }

    protected override void OnFrame() => flight.Move(Place, time, Place.Forward, moveForwardMulti);

    internal void Show()
    {
        var share = Maths.Clamp01(skillBase.Age / time);
        var shown = skillBase.flight;
        if (!shown || flight.Aim is not { } to)
            return;
        shown.Place.Position = Maths.Blend(from, to, share) + Vector3.Up * (arc * Rise(share));
        if (to != from)
            shown.Place.Rotation = Quaternion.Looking(to - from); // Its point goes ahead there, too.
    }

    static float Rise(float share) => 4 * share * (1 - share);
}
