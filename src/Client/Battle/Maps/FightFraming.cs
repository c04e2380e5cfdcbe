namespace Game;

/// <summary>
/// Gives each moment of a fight one picture (<see cref="Compose"/>), which the view reaches calmly and in which it rests. It stands after <see cref="QarnCamera"/> on the same object, and a <see cref="FollowedPose"/> before both.
/// </summary>
public partial class FightFraming : Singleton<FightFraming>
{
    /// <summary>The free part, in shares of the picture from its left and lower edge.</summary>
    public float Left = .03f;
    public float Right = .97f;
    public float Bottom = .25f;
    public float Top = .75f;

    /// <summary>Its lower edge for those who fight, if the foremost stand beside the controls below the middle; 0 is the same one.</summary>
    public float Sides;

    /// <summary>Up to which share of the picture's height a boss's horns may reach where there are no controls over him; 0 keeps them below all controls.</summary>
    public float Horns;

    /// <summary>Where those who don't fill its height are shown, from its upper edge (0) to its lower one (1).</summary>
    public float Lowered = .5f;

    /// <summary>How near the view may come when all stand close together, as a share of its usual distance.</summary>
    public float Nearest = 1;

    /// <summary>The view's pitch; 0 keeps that of the follow camera.</summary>
    public float Pitch;

    /// <summary>Seconds that the view lags behind when the moment changes.</summary>
    public float Lag = .35f;

    /// <summary>The same for a great skill, a single fighter and the last blow.</summary>
    const float CloseUpLag = .13f;

    /// <summary>What stands out of focus before the fight, in a corner. It leaves with the controls that it surrounds.</summary>
    public PotSprite? Near;

    Camera cam = null!;
    Field? land;
    BossActs? acts;
    Crowd? crowd;

    /// <summary>Who is shown from near, whether all others stay in the picture, and until when in real seconds.</summary>
    CharacterCom? subject;
    bool keepsOthers;
    double closeUntil;

    Vector3 ownPosition;
    Quaternion ownRotation;
    Vector3 shownPosition;
    bool isFraming, isCut;

    /// <summary>The present picture, and how far the view still is from it.</summary>
    Shot shot, away, awaySpeed;
    Moment moment;

    float HalfSlope => MathF.Tan(cam.FieldOfView / 2 * Maths.ToRadians);

    protected override void OnCreated()
    {
        base.OnCreated();
        cam = Object.Get<Camera>()!;
    }

    protected override void OnStarted() => (acts, crowd, land) = (Object.Get<BossActs>(), Object.Get<Crowd>(), Scenes.Find<Field>());

    /// <summary>Shows one fighter from near for some real seconds, or as near as the others who live leave it.</summary>
    public static void CloseIn(CharacterCom fighter, float seconds, bool keepsOthers = false)
    {
        if (!instance)
            return;
        instance.subject = fighter;
        instance.keepsOthers = keepsOthers;
        instance.closeUntil = Time.RealNow + seconds;
    }

    internal static bool IsFraming => instance && instance.isFraming;

    /// <summary>Shows the next frame without easing, and everybody in it.</summary>
    public static void Cut()
    {
        if (instance)
            instance.isCut = true;
    }

    /// <summary>Takes the camera back to where its followers left it, unless somebody has moved it since.</summary>
    internal void ReturnPose()
    {
        if (!isFraming || !Active)
            return;
        if (Place.Position == shownPosition)
            Place.Position = ownPosition;
        Place.Rotation = ownRotation;
    }

    protected override void OnLateFrame()
    {
        var wasFraming = isFraming && !isCut;
        isCut = false;
        isFraming = cam.Active && (QarnCamera.Instance.Target || ArenaSpawn.Ins) && Place.Forward.Y < -.1f;
        if (!isFraming)
            return;
        (ownPosition, ownRotation) = (Place.Position, Place.Rotation);
        // The view keeps its pace while the fight is slow, and rests while it is paused.
        var step = Time.Delta > 0 ? Time.RealDelta : 0;
        FollowWinners(step);
        if (Near)
            Near!.Active = ClearForEnding.Away < 1;
        Place.Angles = Place.Angles with { Y = Place.Angles.Y + (acts ? acts!.Round : 0) + round };
        Show(wasFraming, step);
        Place.Angles = Place.Angles with { X = shot.Pitch + away.Pitch, Z = Blow is var blow && blow ? blow!.View.Tilt : 0 };
        Place.Position = shot.Focus + away.Focus - Place.Forward * (shot.Distance + away.Distance);
        shownPosition = Place.Position;
    }

    void FollowWinners(float step)
    {
        winners.RemoveAll(static winner => !winner || !winner.characterHealth.isAlive);
        if (!GameManager.ins.IsEnding)
            winners.Clear();
        if (land && (winners.Count > 0 || land!.IsCalm))
            ClearLand(land!);
        if (GiantBehind)
            roundWinners = RoundWinners(Place.Angles.Y + (acts ? acts!.Round : 0)); // The view may still go back from the act in which he has fallen.
        round = Maths.Smooth(round, winners.Count > 0 ? roundWinners : 0, ref roundSpeed, RoundLag, step: step);
    }

    /// <summary>Tells a field before whom nothing of it may stand while the winners are shown, and round whose feet.</summary>
    void ClearLand(Field land)
    {
        const float ring = .65f;
        land.Fighters.Clear();
        land.IsCalm = ShowsWinners;
        var toViewer = (cam.Place.Forward with { Y = 0 }).Normalized * -ring;
        foreach (var fighter in CharacterManager.Fighters)
            if (fighter.characterRenderer is var body && body.MainRenderer)
            {
                land.Fighters.Add((body.Standing, body.Stature));
                if (land.IsCalm)
                    land.Fighters.Add((body.Standing + toViewer * body.Stature, body.Stature));
            }
        foreach (var fallen in DeathAnimation.All)
            if (!fallen.HasBeenSeen && fallen == GiantBehind)
                land.Fighters.Add((fallen.Bed with { Y = fallen.Place.Position.Y }, fallen.Size));
    }

    /// <summary>Takes the picture of this moment, and brings the view nearer to it.</summary>
    void Show(bool wasFraming, float step)
    {
        var before = moment;
        moment = FindMoment();
        var next = Compose(before, isCut: !wasFraming);
        if (!wasFraming)
            (shot, away, awaySpeed) = (next, moment == Moment.Winners ? FromVictor(next) : default, default);
        else if (moment == before && moment == Moment.Winners)
            shot = next; // It moves by itself.
        else
            (shot, away) = (next, away + shot - next);
        away = Shot.Fade(away, ref awaySpeed, moment switch
        {
            Moment.GreatSkill or Moment.CloseUp or Moment.LastBlow => CloseUpLag,
            Moment.Winners => BackLag,
            _ => Lag,
        }, step);
    }
}
