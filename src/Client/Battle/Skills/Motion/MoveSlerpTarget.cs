namespace Game;

/// <summary>Lets the skill fly to its target.</summary>
public class MoveSlerpTarget : SkillBaseAssist
{
    [TemplateName("point")] public MountPointType MountPoint;

    /// <summary>The flight time in seconds, and the speed in units per second once the target is gone.</summary>
    public float time = .5f, moveForwardMulti = 10;

    HomingFlight flight;
    ShownFlight shown = null!;

    internal Vector3? Aim => flight.Aim;

    protected override void OnCreated()
    {
        shown = Object.Add<ShownFlight>();
        skillBase.doSkillSpawned += Begin;
    }

    void Begin()
    {
        flight.Start(skillBase, Place.Position, MountPoint);
        shown.Begin(this);
    }

    protected override void OnFrame() => flight.Move(Place, time, Place.Forward, moveForwardMulti);
}
