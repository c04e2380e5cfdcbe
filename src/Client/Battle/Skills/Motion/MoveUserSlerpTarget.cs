namespace Game;

/// <summary>Lets the user fly to the target.</summary>
public class MoveUserSlerpTarget : SkillBaseAssist
{
    [TemplateName("point")] public MountPointType MountPoint;

    /// <summary>The flight time in seconds, and the speed in units per second once the target is gone.</summary>
    public float Time = .5f, MoveForwardMulti = 10;

    HomingFlight flight;

    protected override void OnCreated() => skillBase.doSkillSpawned += () => flight.Start(skillBase, Place.Position, MountPoint);

    protected override void OnFrame()
    {
        if (user)
            flight.Move(user.transform, Time, Place.Forward, MoveForwardMulti);
    }
}
