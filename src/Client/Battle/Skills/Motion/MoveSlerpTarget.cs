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

    protected override void OnCreated() => skillBase.doSkillSpawned += () =>
    {
        flight.Start(skillBase, Place.Position, MountPoint);
        from = skillBase.SeenAt;
        arc = App.Television && skillBase.skillInfo.target is var target && target && target.characterRenderer.IsGiant ? OverComrades(flight.Aim!.Value) : 0;
        Show();
    };

    protected override void OnFrame()
    {
        flight.Move(Place, time, Place.Forward, moveForwardMulti);
        Show();
    }

    void Show()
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

    /// <summary>How high it has to rise so that the viewer sees it over all comrades whom its straight way would cross.</summary>
    float OverComrades(Vector3 to)
    {
        const float nearest = .2f, air = .15f, highest = 1.4f;
        var camera = Camera.Main;
        if (!camera)
            return 0;
        var view = camera!.Place;
        var (way, needed) = (Vector3.Dot(to - from, view.Right), 0f);
        foreach (var fighter in CharacterManager.Fighters)
        {
            var body = fighter.characterRenderer;
            var share = Vector3.Dot(body.Standing - from, view.Right) / way;
            if (body.IsOurs != user.characterRenderer.IsOurs || !(share > nearest && share < 1 - nearest))
                continue;
            var crossed = Maths.Blend(from, to, share);
            if (Over(0) < 0 && Over(body.Crown * body.Stature + air) is > 0 and var missing)
                needed = Math.Max(needed, missing / Rise(share));

            float Over(float height) => Vector3.Dot(body.Standing + new Vector3(0, height) - crossed, view.Up) / view.Up.Y;
        }
        return Math.Min(needed, highest);
    }
}
