namespace Game;

/// <summary>
/// Turns the battle camera on a ring of fields, whose courts look along the ring. It faces the court on which the heroes fight, and turns calmly to the
/// next one from the moment in which a wave is beaten.
/// </summary>
public class RingView : Component
{
    /// <summary>Degrees a second by which it turns at most. The march is just long enough for that.</summary>
    const float Fastest = 24;

    /// <summary>Seconds in which it sets out and comes to rest, and the same for a great skill.</summary>
    const float Lag = .45f, Halting = .08f;

    public QarnCamera View;
    public Field Land;

    /// <summary>Degrees by which the view has still to turn, until it faces the court on which the heroes fight next.</summary>
    internal static float Turned { get; private set; }

    float yaw, speed;
    bool isUnderWay;

    protected override void OnLateFrame()
    {
        Land.Raised = FightRoom.Shown is var page && page ? page.Raised : 0;
        if (!View.Target)
            return;
        var land = Land.Place;
        var wanted = YawOn(land.ToLocal(MarchMode.Court is var court && court ? court.Position : View.Target.Position)) + (MarchMode.HasBeatenWave ? 90 : 0);
        // All make room for a great skill as they are seen when it begins. Turning on, the view would carry them out of the picture.
        var rests = HighLightCamera.Leader;
        yaw = View.Cam.Active && isUnderWay ? Maths.SmoothAngle(yaw, rests ? yaw : wanted, ref speed, rests ? Halting : Lag, Fastest) : wanted;
        isUnderWay = true;
        View.RotOffset.Y = land.LocalScale.X < 0 ? -yaw : yaw;
        Turned = Maths.AngleBetween(wanted, yaw) * (land.LocalScale.X < 0 ? -1 : 1);
        ShowFighters(Land, View.Cam);
        if (MarchMode.IsFightNear)
            ClearCourt(Quaternion.FromAngles(0, land.LocalScale.X < 0 ? -wanted : wanted, 0));
    }

    /// <summary>Takes away what stands where foes will be driven, while the heroes come up. In mid-fight it would draw the eye.</summary>
    void ClearCourt(Quaternion view)
    {
        ReadOnlySpan<Vector3> reached = App.Television
            ? [new(-3.5f, 0, 2.5f), new(-1, 0, 3), new(1.5f, 0, 3.2f), new(3.5f, 0, 3), new(5, 0, 1.5f)]
            : [new(-2.8f, 0, 3), new(-1, 0, 3.6f), new(1, 0, 3.6f), new(2.8f, 0, 3)];
        foreach (var place in reached)
            Land.Fighters.Add((MarchMode.Court!.Position + view * place, 1));
    }

    /// <summary>Tells a field before whom nothing of it may stand.</summary>
    internal static void ShowFighters(Field land, Camera camera)
    {
        const float ring = .65f, soon = .35f;
        land.Fighters.Clear();
        land.Waiting.Clear();
        ClearBehind.Find(land.Covered);
        var isPortrait = land.IsCalm = FightFraming.ShowsWinners;
        var toViewer = (camera.Place.Forward with { Y = 0 }).Normalized * -ring;
        foreach (var fighter in CharacterManager.Fighters)
            if (fighter.characterRenderer is var body && body.MainRenderer)
            {
                land.Fighters.Add((body.Standing, body.Stature));
                if (body.IsOurs && MarchMode.TeamPace is { } pace)
                    land.Fighters.Add((body.Standing + pace * soon, body.Stature)); // What sinks takes a while.
                if (isPortrait)
                    land.Fighters.Add((body.Standing + toViewer * body.Stature, body.Stature)); // The ring round his feet is seen whole too.
            }
        // A giant is the goal of the march. For smaller ones, too much of the place would vanish until the team is near.
        var arrives = GameManager.ins && GameManager.ins.gameModeBase is MarchMode { IsArriving: true };
        foreach (var waiting in Likeness.All)
        {
            (waiting.Fighter.IsGiant || arrives ? land.Fighters : land.Waiting).Add((waiting.Place.Position, waiting.Fighter.Stature));
            land.Waiting.Add((waiting.Fighter.Standing, waiting.Fighter.Stature)); // He leaps back there, and the heroes follow.
        }
        // Whoever is thrown up to a house fades away there, and the house stays.
        foreach (var fallen in DeathAnimation.All)
            if (!fallen.HasBeenSeen && (land.Ring > 0 || fallen == FightFraming.GiantBehind))
                (fallen.Character!.characterRenderer.IsGiant || isPortrait ? land.Fighters : land.Waiting).Add((fallen.Bed with { Y = fallen.Place.Position.Y }, fallen.Size));
    }

    /// <summary>The direction in which the court at a place looks, seen from the ring's middle.</summary>
    internal static float YawOn(Vector3 at) => MathF.Round(MathF.Atan2(at.X, at.Z) / Maths.ToRadians / 90) * 90 + 90;
}
