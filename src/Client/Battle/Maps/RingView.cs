namespace Game;

/// <summary>
/// Turns the battle camera on a ring of fields, whose courts look along the ring. It faces the court on which the heroes fight, and looks
/// down the road to the next one as soon as they set off.
/// </summary>
public class RingView : Component
{
    /// <summary>How far from the next court the view begins to turn to it, and where it faces it squarely.</summary>
    const float Nearing = 8, There = 2;

    /// <summary>How far from the heroes' place on a court the middle of the wave stands.</summary>
    const float Opposite = 3;

    public QarnCamera View;
    public Field Land;

    /// <summary>
    /// How far the view turns from the court to the road that leads there, as a share of the way. The less it turns, the farther aside of the
    /// team the next wave waits in the picture.
    /// </summary>
    public float Turning = 1;

    /// <summary>Seconds that the camera lags behind.</summary>
    public float Lag = .6f;

    /// <summary>Seconds in which it comes to rest for a great skill.</summary>
    const float Halting = .08f;

    /// <summary>Degrees by which the view is still turned to the road, instead of facing the court on which the heroes fight next.</summary>
    internal static float Turned { get; private set; }

    float yaw, speed;
    bool isUnderWay;

    protected override void OnLateFrame()
    {
        Land.Raised = FightRoom.Shown is var page && page ? page.Raised : 0;
        if (!View.Target)
            return;
        var land = Land.Place;
        var at = land.ToLocal(View.Target.Position);
        var goal = GameManager.ins && GameManager.ins.gameModeBase is MarchMode { Goal: { } next } ? land.ToLocal(next) : at;
        var wave = MarchMode.NextCourt is var court && court ? land.ToLocal(court.Position + court.Forward * Opposite) - goal : Vector3.Zero;
        var wanted = YawAt(at, goal, wave, Turning);
        // All make room for a great skill as they are seen when it begins. Turning on, the view would carry them out of the picture.
        var rests = HighLightCamera.Leader;
        yaw = View.Cam.Active && isUnderWay ? Maths.SmoothAngle(yaw, rests ? yaw : wanted, ref speed, rests ? Halting : Lag) : wanted;
        isUnderWay = true;
        View.RotOffset.Y = land.LocalScale.X < 0 ? -yaw : yaw;
        Turned = Maths.AngleBetween(CourtsYaw(goal), yaw) * (land.LocalScale.X < 0 ? -1 : 1);
        ShowFighters(Land, View.Cam);
    }

    /// <summary>Tells a field before whom nothing of it may stand.</summary>
    internal static void ShowFighters(Field land, Camera camera)
    {
        const float ring = .65f;
        land.Fighters.Clear();
        land.Waiting.Clear();
        ClearBehind.Find(land.Covered);
        var isPortrait = land.IsCalm = FightFraming.ShowsWinners;
        var toViewer = (camera.Place.Forward with { Y = 0 }).Normalized * -ring;
        foreach (var fighter in CharacterManager.Fighters)
            if (fighter.characterRenderer is var body && body.MainRenderer)
            {
                land.Fighters.Add((body.Standing, body.Stature));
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
        foreach (var fallen in DeathAnimation.All)
            if (!fallen.IsLeftBehind && !fallen.IsGone && (land.Ring > 0 || fallen == FightFraming.GiantBehind))
                land.Fighters.Add((fallen.Bed with { Y = fallen.Place.Position.Y }, fallen.Size));
    }

    /// <param name="at">Where the heroes are, seen from the ring's middle.</param>
    /// <param name="goal">Where they go, or the same place.</param>
    /// <param name="wave">The way from there to those who wait for them. The view turns to them.</param>
    internal static float YawAt(Vector3 at, Vector3 goal, Vector3 wave = default, float turning = 1)
    {
        var court = CourtsYaw(goal);
        return court + Maths.AngleBetween(court, Heading(goal + wave - at)) * turning * Maths.Step(There, Nearing, Vector3.Distance(at, goal));
    }

    static float CourtsYaw(Vector3 at) => MathF.Round(Heading(at) / 90) * 90 + 90;

    static float Heading(Vector3 way) => MathF.Atan2(way.X, way.Z) / Maths.ToRadians;
}
