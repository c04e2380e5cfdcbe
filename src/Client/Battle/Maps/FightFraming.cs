namespace Game;

/// <summary>
/// Keeps every fighter in the part of the picture that the controls leave free, as large as they fit, and eases the jumps of the
/// follow camera. It stands after <see cref="QarnCamera"/> on the same object, and a <see cref="FollowedPose"/> before both.
/// </summary>
public partial class FightFraming : Singleton<FightFraming>
{
    /// <summary>The free part, in shares of the picture from its left and lower edge.</summary>
    public float Left = .03f;
    public float Right = .97f;
    public float Bottom = .25f;
    public float Top = .75f;

    /// <summary>Up to which share of the picture's height a boss's horns may reach where there are no controls over him; 0 keeps them below all controls.</summary>
    public float Horns;

    /// <summary>Where those who don't fill its height are shown, from its upper edge (0) to its lower one (1).</summary>
    public float Lowered = .5f;

    /// <summary>The same for the march, over which one sees who waits ahead.</summary>
    public float MarchLowered = 1;

    /// <summary>Where the team is shown on the march, from the right edge of the free part (0) to its left one (1).</summary>
    public float MarchAside = .5f;

    /// <summary>How near the view may come when all stand close together, as a share of its usual distance.</summary>
    public float Nearest = 1;

    /// <summary>The view's pitch; 0 keeps that of the follow camera.</summary>
    public float Pitch;

    /// <summary>The share of the free part's width in which the team is shown on the march. Beside it one sees the wave that it drives before it.</summary>
    public float MarchWidth = 1;

    /// <summary>The pitch on the march, from which the next court is seen ahead; 0 keeps that of fights.</summary>
    public float MarchPitch;

    /// <summary>Up to which share of the picture's height a marching team reaches. Above it one sees who waits ahead.</summary>
    public float MarchTop = 1;

    /// <summary>Seconds that the view lags behind.</summary>
    public float Lag = .22f;

    /// <summary>The least lag when it goes back. With a long one it doesn't go far for somebody who is away only for a moment.</summary>
    public float WideningLag;

    /// <summary>The lag when it closes in. A short one lets the view pump with every step of a fighter.</summary>
    public float ClosingLag = 1.1f;

    /// <summary>
    /// The same in a wide picture when the team has left a fight behind. Its heroes draw together at once, and would be small on an empty court until the view
    /// had come.
    /// </summary>
    const float TeamLag = .2f;

    /// <summary>How near the view comes to a single fighter, as a share of its usual distance.</summary>
    public float CloseUp = App.Television ? .68f : .75f;

    /// <summary>The lag on the way there.</summary>
    const float CloseUpLag = .13f;

    /// <summary>The lag in a duel as soon as somebody has the stage, who grows at once and drives the other one aside.</summary>
    const float StageLag = .09f;

    /// <summary>The least pitch at which a high picture shows the last blow. From lower down, the striker would hide whom he throws up behind his weapon.</summary>
    const float ToLastBlow = 38;

    /// <summary>The same for somebody who falls in the fight's last blow.</summary>
    const float LastCloseUp = .6f, LastCloseUpWithStriker = .25f;

    /// <summary>
    /// How many times farther than it has to the view goes back to have him in the middle. Among a whole team, one of their size would become too small,
    /// and round a giant, who is seen anyway, they would.
    /// </summary>
    const float Centring = 1.25f, CentringAmongTeam = 1.08f;

    /// <summary>
    /// The share of the way to a leader that the view goes. In a wide picture with two teams it goes farther, because they leave more room round him
    /// than a march or a great demon. In a high one they are near already.
    /// </summary>
    internal static float Closer => ArenaSpawn.Ins && instance && !instance.duel ? App.Television ? .15f : .01f : .06f;

    const float LeanLag = .1f;

    /// <summary>The room to each side of a leader's middle that no control takes.</summary>
    static float LeadersRoom => App.Television ? 2.6f : 1.4f;

    /// <summary>The pitch at which somebody is shown alone, the room for words below him, and how much farther the view begins, from where it closes in.</summary>
    static readonly (float Pitch, float Words, float Farther) alone = App.Television ? (12, -.01f, 1.2f) : (20, .09f, 1.2f);

    const float AloneLag = .03f;

    /// <summary>How much farther the view goes back for the fallen than for those who live, as a share of its usual distance.</summary>
    const float ForFallen = .2f;

    /// <summary>The same for a wave in a high picture, where somebody has always just fallen, and the share of the way by which it follows those whom its edge stops.</summary>
    const float ForFallenOfWave = .08f, BeyondEdge = .5f;

    /// <summary>How near a marching team is when the picture begins to take in a great demon who waits, and when he is in it.</summary>
    const float Approaching = 10, Meeting = 5;

    /// <summary>How far it goes back for him. It will soon show him alone, and the heroes stay as large as they are.</summary>
    const float MostMet = .5f;

    /// <summary>The height of a fighter of normal size, and the room over its head for the bar.</summary>
    const float Height = 1.7f, Headroom = .35f;

    /// <summary>The room to each side of its middle. In a high picture it is what decides how near the view comes.</summary>
    static float Radius => App.Television ? .7f : .55f;

    /// <summary>The same round a great demon, where nobody runs about.</summary>
    const float RadiusRoundGiant = .55f;

    /// <summary>The same room to each side in the last blow, where no controls are near.</summary>
    const float RadiusInLastBlow = .68f;

    /// <summary>How far what a boss wears on his head and back reaches to each side of him when he throws himself about, for a fighter of size 1, and while he stands.</summary>
    internal const float Antlers = .95f, Wings = .7f;

    /// <summary>What stands out of focus before the fight, in a corner. It leaves with the controls that it surrounds.</summary>
    public PotSprite? Near;

    Camera cam = null!;
    Field? land;
    BossActs? acts;
    Crowd? crowd;

    /// <summary>In a duel, who has the stage and who is struck are both seen whole, however large the first one grows.</summary>
    DuelRing? duel;

    /// <summary>Who is shown from near, whether all others stay in the picture, and until when in real seconds.</summary>
    CharacterCom? subject;
    bool keepsOthers, isAlone;
    double closeUntil;

    /// <summary>Whom the view leans towards, where he stood last, and how far it has come.</summary>
    CharacterCom? leader;
    Vector3 leaderPlace, leaderSpeed;

    /// <summary>Where the view looks, and from how far, as long as somebody has the stage.</summary>
    (Vector3 Focus, float Distance)? held;
    float lean, leanSpeed;

    /// <summary>From where the view will look as long as somebody has the stage.</summary>
    internal static Vector3? Resting => instance && instance.held is var (focus, distance) ? focus - instance.Place.Forward * distance : null;

    Vector3 ownPosition;
    Quaternion ownRotation;

    /// <summary>From where it would look if all stood where the follow camera looks.</summary>
    Vector3 start;
    Vector3 shownPosition;
    bool isFraming, isCut;

    // The view is eased as the point on the ground that it looks at, so that it stays on the heroes while it turns.
    Vector3 focus, focusSpeed;
    float distance, distanceSpeed;
    float pitch, pitchSpeed, yaw;

    /// <summary>How far the view has moved along its own axes to keep the marching team clear of the controls.</summary>
    Vector3 cleared, clearing;

    /// <summary>How far the team has set off, from 0 to 1.</summary>
    float marched;

    /// <summary>Seconds of the march in which its heroes, who have fought all over the court, draw together.</summary>
    const float Gathering = 1.2f;
    float gathered;

    protected override void OnCreated()
    {
        base.OnCreated();
        cam = Object.Get<Camera>()!;
    }

    protected override void OnStarted() => (acts, crowd, duel, land) = (Object.Get<BossActs>(), Object.Get<Crowd>(), Object.Get<DuelRing>(), Scenes.Find<Field>());

    /// <summary>Shows one fighter from near for some real seconds, or as near as the others who live leave it.</summary>
    public static void CloseIn(CharacterCom fighter, float seconds, bool keepsOthers = false)
    {
        if (!instance)
            return;
        if (instance.isAlone)
            Cut();
        instance.subject = fighter;
        instance.keepsOthers = keepsOthers;
        instance.closeUntil = Time.RealNow + seconds;
    }

    /// <summary>Cuts to one fighter whom no hero hides, until <see cref="Cut"/>, but no longer than some real seconds.</summary>
    /// <param name="withOthers">Whether the others are seen round him, at their places.</param>
    public static void Present(CharacterCom fighter, float seconds, bool withOthers = false)
    {
        CloseIn(fighter, seconds, withOthers);
        Cut();
        if (!instance)
            return;
        (instance.isAlone, instance.subject) = (!withOthers, fighter);
        foreach (var side in CharacterManager.allCharacters.Values)
            foreach (var other in side)
                other.characterRenderer.HasRoom = false; // They would glide to their places before the viewer.
    }

    public static bool IsPresenting => instance && instance.isAlone;

    /// <summary>Whether only some fighters are shown, or the view comes back from them. The others stay where they are, out of the picture.</summary>
    internal static bool LeavesOthersOut
    {
        get
        {
            const float comingBack = .8f;
            return instance && (instance.winners.Count > 0
                || instance.subject && !instance.keepsOthers && Time.RealNow < instance.closeUntil + comingBack);
        }
    }

    /// <summary>Goes back to so many times its distance at once, and from there closes in again.</summary>
    public static void StepBack(float farther)
    {
        if (instance)
            instance.distance *= farther;
    }

    /// <summary>The share of the picture's height up to which a boss is seen.</summary>
    internal static float HornsCeiling => Math.Max(HUDSpace.Ceiling, instance ? instance.Horns : 0);

    internal static bool IsFraming => instance && instance.isFraming;

    public static bool Leans => instance && instance.lean > .001f;

    /// <summary>
    /// Moves the view a little towards a fighter, who keeps his place in the picture, or back if there is none. A great skill also ends the close-up
    /// of another fighter, or those whom it strikes would be cut off.
    /// </summary>
    public static void LeanTo(CharacterCom? fighter)
    {
        if (!instance)
            return;
        instance.leader = fighter;
        if (HighLightCamera.Leader && !instance.isAlone)
            instance.closeUntil = Math.Min(instance.closeUntil, Time.RealNow);
    }

    /// <summary>Shows the next frame without easing, and everybody in it.</summary>
    public static void Cut()
    {
        if (!instance)
            return;
        instance.isCut = true;
        if (instance.isAlone)
            (instance.isAlone, instance.subject) = (false, null);
    }

    /// <summary>The part of the picture that the controls leave free, in pixels from its lower left corner.</summary>
    internal static Rect FreePart
    {
        get
        {
            if (!instance)
            {
                // Before the world boss, whose view frames nobody.
                var floor = FightRoom.Shown is var page && page ? page.Bottom : .25f;
                return new(.05f * App.Width, floor * App.Height, .9f * App.Width, (.75f - floor) * App.Height);
            }
            var (left, right, bottom, top) = instance.Free;
            return new(left * App.Width, bottom * App.Height, (right - left) * App.Width, (top - bottom) * App.Height);
        }
    }

    /// <summary>What the controls in the lower right corner cover, in pixels from the picture's lower left one.</summary>
    internal static Rect TakenCorner
    {
        get
        {
            const float name = .09f; // It stands over the buttons.
            return FightRoom.Shown is var room && room && room.Corner.X < 1
                ? new(room.Corner.X * App.Width, 0, (1 - room.Corner.X) * App.Width, (room.Corner.Y + name) * App.Height * (1 - ClearForEnding.Away)) : default;
        }
    }

    /// <summary>How far something of this half width reaches behind the controls at the left (below 0) or at the right.</summary>
    internal static float Hidden(Vector3 world, float halfWidth) =>
        instance!.HiddenPart(instance.Place.DirectionToLocal(world - instance.Place.Position), halfWidth);

    (float Left, float Right, float Bottom, float Top) Free
    {
        get
        {
            const float side = .04f, floor = .12f, ceiling = .92f;
            var (left, right, bottom, top) = FightRoom.Shown is var room && room
                ? (room.Left, room.Right, room.Bottom > 0 ? room.Bottom : Bottom, room.Top > 0 ? room.Top : Top)
                : (Left, Right, Bottom, Top);
            var open = ClearForEnding.Away;
            return (Maths.Blend(left, side, open), Maths.Blend(right, 1 - side, open), Maths.Blend(bottom, floor, open), Maths.Blend(top, ceiling, open));
        }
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
        if (isAlone && (!subject || Time.RealNow >= closeUntil))
            Cut();
        cam.Mask = isAlone ? cam.Mask & ~LayerManager.ins.player : cam.Mask | LayerManager.ins.player;
        var wasFraming = isFraming && !isCut;
        isCut = false;
        isFraming = cam.Active && (QarnCamera.Instance.Target || ArenaSpawn.Ins) && Place.Forward.Y < -.1f && !IsScripted;
        if (!isFraming)
            return;
        ownPosition = Place.Position;
        ownRotation = Place.Rotation;
        // The view keeps its pace while the fight is slow, and rests while it is paused.
        var step = Time.Delta > 0 ? Time.RealDelta : 0;
        gathered = MarchMode.IsMarching ? gathered + step : 0;
        // It is turned before the fighters are framed, or they would leave the picture until it has come to rest.
        var turned = MarchMode.IsMarching && MarchPitch > 0 ? MarchPitch : Pitch > 0 ? Pitch : Place.Angles.X;
        turned = isAlone ? alone.Pitch : turned - (acts ? acts.Lowered : 0) - (duel ? duel.Lowered : 0);
        winners.RemoveAll(static winner => !winner || !winner.characterHealth.isAlive);
        if (!GameManager.ins.IsEnding)
            winners.Clear();
        if (land && land!.Ring == 0 && (winners.Count > 0 || land.IsCalm)) // On a ring they are seen free of the scenery all the time.
            RingView.ShowFighters(land, cam);
        if (Near)
            Near!.Active = ClearForEnding.Away < 1;
        if (!App.Television && LastStriker.IsShown)
            turned = Math.Max(turned, ToLastBlow);
        if (winners.Count > 0)
            turned = App.Television && GiantBehind ? PitchToGiant : toWinners.Pitch;
        if (held is not null) // From another height everybody would leave the place in the picture that is kept for him.
            turned = pitch;
        pitch = wasFraming ? Maths.SmoothAngle(pitch, turned, ref pitchSpeed, Lag * 2, step: step) : turned;
        Place.Angles = Place.Angles with { X = pitch };
        start = ownPosition;
        if (GiantBehind)
            roundWinners = RoundWinners(Place.Angles.Y + (acts ? acts!.Round : 0)); // The view may still go back from the act in which he has fallen.
        round = Maths.Smooth(round, winners.Count > 0 ? roundWinners : 0, ref roundSpeed, WinnersTime / 4, step: step);
        GoRound((acts ? acts.Round : 0) + round);

        var isClose = Time.RealNow < closeUntil && subject && winners.Count == 0;
        var lag = isAlone ? AloneLag : duel && leader ? StageLag : isClose ? CloseUpLag : winners.Count > 0 ? WinnersLag : Lag;
        // On a bend of the road the view is framed as it will have turned when it gets there, or the heroes would leave the picture at one side.
        var turning = wasFraming && step > 0 && MarchMode.IsMarching ? Maths.AngleBetween(yaw, Place.Angles.Y) / step * lag : 0;
        yaw = Place.Angles.Y;
        GoRound(turning);
        var wanted = start + Place.Rotation * Correction(isClose);
        var wantedDistance = wanted.Y / -Place.Forward.Y;
        var wantedFocus = wanted + Place.Forward * wantedDistance;
        Place.Angles = Place.Angles with { Y = yaw };
        var holds = wasFraming && leader && !duel && !isClose && !MarchMode.IsMarching && HighLightCamera.Leader == leader;
        held = holds ? held ?? (ArenaSpawn.Ins ? (focus, distance) : (wantedFocus, wantedDistance)) : null;
        if (held is var (heldFocus, heldDistance)) // All have places in the picture that he began in.
            (wantedFocus, wantedDistance) = (heldFocus, heldDistance);
        if (wasFraming)
        {
            focus = Maths.Smooth(focus, wantedFocus, ref focusSpeed, lag, step: step);
            // Those who wait ahead stay in the picture from the moment in which they are taken in, and so does whoever falls in the last blow.
            var widening = MarchMode.IsMarching || isClose && !subject!.characterHealth.isAlive || duel && leader ? 0 : acts ? Math.Max(WideningLag, acts.Lag.Widening) : WideningLag;
            var followsTeam = App.Television && MarchMode.IsMarching;
            var distanceLag = wantedDistance > distance ? Math.Max(lag, widening) : isClose && !isAlone || winners.Count > 0 ? lag : followsTeam ? TeamLag : acts ? Math.Max(ClosingLag, acts.Lag.Closing) : ClosingLag;
            distance = Maths.Smooth(distance, wantedDistance, ref distanceSpeed, distanceLag, step: step);
        }
        else
        {
            focus = wantedFocus;
            distance = wantedDistance * (isAlone ? alone.Farther : 1);
        }
        if (holds && Leans) // However he dashes, the view stays with the place that he has been given.
            leaderPlace = Maths.Smooth(leaderPlace, crowd && crowd!.StagePlace is { } given ? given : leaderPlace, ref leaderSpeed, LeanLag, step: step);
        else if (leader)
            leaderPlace = leader!.transform.Position + leader.characterRenderer.Aside;
        if (!wasFraming)
            (lean, leanSpeed) = (leader ? Closer : 0, 0);
        lean = Maths.Smooth(lean, leader ? Closer : 0, ref leanSpeed, LeanLag, step: step);
        Place.Position = Maths.Blend(focus - Place.Forward * distance, leaderPlace, lean);
        if (lean > 0 && !duel)
            Place.Position += Place.Right * (HiddenPart(Place.DirectionToLocal(leaderPlace - Place.Position), LeadersRoom) * lean / Closer);
        if (!wasFraming)
            cleared = clearing = Vector3.Zero;
        ClearControls(step);
        Place.Position += Place.Rotation * cleared;
        shownPosition = Place.Position;
    }

    /// <summary>
    /// On the march the view follows almost at once, because the team runs and the view turns all the time. It does so from the moment in which a wave
    /// is beaten, when the heroes are already drawing together for it.
    /// </summary>
    void ClearControls(float step)
    {
        const float setsOff = .08f, comesBack = .3f, calmly = .07f, fighting = .1f;
        marched = MarchMode.IsMarching || MarchMode.HasBeatenWave ? Math.Min(marched + step / setsOff, 1) : 0;
        // Between marches a high picture cuts nobody either, unless somebody is shown from near.
        var keepsAll = !App.Television && marched == 0 && GameManager.ins.gameModeBase is MarchMode && !(crowd && crowd!.IsRound) && !HighLightCamera.Leader && Time.RealNow >= closeUntil;
        var isOnStage = lean > 0 && leader && !duel && !isAlone && !GameManager.ins.IsEnding;
        var lost = marched > 0 ? Lost() * marched : winners.Count > 0 ? LostWinners() : isOnStage ? LostRoundStage() : keepsAll ? LostAtSides() : Vector3.Zero;
        cleared = Maths.Smooth(cleared, lost, ref clearing, marched > 0 || winners.Count > 0 ? calmly : isOnStage || keepsAll ? fighting : comesBack, step: step);
    }

    /// <summary>
    /// How far the view has to leave the one who has the stage again until all are seen whole, from their hats to their feet, between the controls above and
    /// below. It goes back no farther than it has come, except before a great demon, round whom all have moved since.
    /// </summary>
    Vector3 LostRoundStage()
    {
        const float ring = .12f, beforeGiant = .15f;
        var (_, _, bottom, top) = Free;
        var upright = new Axis(bottom, Math.Max(top, HUDSpace.Ceiling), MathF.Tan(cam.FieldOfView / 2 * Maths.ToRadians));
        foreach (var fighter in CharacterManager.Fighters)
        {
            var body = fighter.characterRenderer;
            if (!fighter.characterHealth.isAlive || body.RunsIn)
                continue;
            var tall = (fighter.Object.Get<BossGestures>() is var giant && giant ? giant.Crown : body.Crown) * body.Stature * body.Growth;
            var (foot, crown) = (Seen(0), Seen(tall));
            upright.Include(foot.Y - ring * tall, foot.Y, foot.Z);
            upright.Include(crown.Y, crown.Y, crown.Z);

            Vector3 Seen(float height) => Place.DirectionToLocal(body.Standing + new Vector3(0, height) - Place.Position);
        }
        if (upright.IsEmpty)
            return Vector3.Zero;
        var back = Math.Clamp(upright.Retreat, 0, distance * (crowd && crowd!.IsRound ? beforeGiant : lean));
        return new(0, upright.ShiftTo(0, back), -back);
    }

    /// <summary>
    /// How far heroes would stand out over the picture's sides or behind the controls, although the view hurries after them. When they set off, it
    /// turns and sinks faster than it can follow.
    /// </summary>
    Vector3 Lost()
    {
        const float reach = 1.1f, body = .55f, ring = .6f;
        if (!App.Television)
            return LostAtSides();
        var (left, right, below) = (0f, 0f, 0f);
        var floor = (2 * Free.Bottom - 1) * MathF.Tan(cam.FieldOfView / 2 * Maths.ToRadians);
        foreach (var hero in Hero.HeroList)
            if (hero && hero.characterHealth.isAlive)
            {
                var at = hero.characterRenderer.Standing;
                var seen = Place.DirectionToLocal(at - Place.Position);
                var (outside, behind) = (cam.Excess(at, reach), HiddenPart(seen, body));
                (left, right) = (Math.Min(left, Math.Min(outside, behind)), Math.Max(right, Math.Max(outside, behind)));
                if (App.Television) // A high picture has room enough above the portraits.
                    below = Math.Min(below, seen.Y - ring * MathF.Sin(pitch * Maths.ToRadians) - floor * seen.Z);
            }
        return new(left + right, below);
    }

    /// <summary>
    /// A high picture is so narrow that the view may have to go back until all fit, and those who are seen waiting for them. On the march it has the team in
    /// its middle.
    /// </summary>
    Vector3 LostAtSides()
    {
        const float halfWidth = .8f;
        var across = new Axis(0, 1, MathF.Tan(cam.FieldOfView / 2 * Maths.ToRadians) * App.Width / App.Height);
        var (left, right) = (float.PositiveInfinity, float.NegativeInfinity);
        foreach (var fighter in CharacterManager.Fighters)
            if (fighter.characterHealth.isAlive && !fighter.characterRenderer.IsGiant)
            {
                var seen = Include(fighter.characterRenderer.Standing, halfWidth);
                if (fighter.characterRenderer.IsOurs)
                    (left, right) = (Math.Min(left, seen), Math.Max(right, seen));
            }
        foreach (var waiting in Likeness.All)
            if (waiting.IsShown && !waiting.Fighter.IsGiant)
                Include(waiting.Place.Position, Math.Max(halfWidth, waiting.HalfWidth));
        if (across.IsEmpty)
            return Vector3.Zero;
        var back = Math.Max(0, across.Retreat);
        return new(across.ShiftTo(MarchMode.IsMarching && left <= right ? (left + right) / 2 : 0, back), 0, -back);

        float Include(Vector3 standing, float room)
        {
            var seen = Place.DirectionToLocal(standing - Place.Position);
            across.Include(seen.X - room, seen.X + room, seen.Z);
            return seen.X;
        }
    }

    float HiddenPart(Vector3 seen, float halfWidth)
    {
        var half = MathF.Tan(cam.FieldOfView / 2 * Maths.ToRadians) * seen.Z;
        var slope = half * App.Width / App.Height;
        var (left, right) = ((2 * Free.Left - 1) * slope + halfWidth, (2 * RightAt(.5f + seen.Y / (2 * half)) - 1) * slope - halfWidth);
        return left < right ? seen.X - Math.Clamp(seen.X, left, right) : 0;
    }

    /// <summary>The right edge of the free part for somebody whose feet are seen at this share of the picture's height.</summary>
    float RightAt(float height)
    {
        const float above = .04f;
        var right = Free.Right;
        return FightRoom.Shown is var room && room && room.Corner.X < right
            ? Maths.Blend(right, room.Corner.X, Maths.Step(room.Corner.Y + above, room.Corner.Y, height) * (1 - ClearForEnding.Away)) : right;
    }

    /// <summary>
    /// How much narrower than others a giant finds the free part, as a share of the picture's width. His feet reach half down to the buttons in its lower right
    /// corner, and held away from them, he would stand among the heroes.
    /// </summary>
    static float BesideButtons => FightRoom.Shown is var room && room ? Math.Max(0, room.Right - room.Corner.X) / 2 : 0;

    /// <summary>Looks at the same place from another side.</summary>
    void GoRound(float aside)
    {
        var seen = start + Place.Forward * (start.Y / -Place.Forward.Y);
        start = seen + Quaternion.FromAngles(0, aside, 0) * (start - seen);
        Place.Angles = Place.Angles with { Y = Place.Angles.Y + aside };
    }

    internal static bool IsScripted => GameModeCampaignCamera.Ins && GameModeCampaignCamera.Ins.disableFollowHeroGroup;

    /// <summary>The move along the camera's own axes that brings everybody, or only the subject, into the middle of the free part.</summary>
    Vector3 Correction(bool isClose)
    {
        var half = MathF.Tan(cam.FieldOfView / 2 * Maths.ToRadians);
        var (left, right, bottom, top) = Free;
        var across = new Axis(left, Maths.Blend(right, Maths.Blend(left, right, MarchWidth), Maths.Step(0, Gathering, gathered)), half * App.Width / App.Height);
        var upright = new Axis(isAlone ? bottom + alone.Words : winners.Count > 0 ? GiantBehind ? BelowWithGiant : BelowWinners : bottom, isAlone && App.Television ? Math.Max(top, HUDSpace.Ceiling) : top, half);
        var runsOn = GameManager.ins && GameManager.ins.gameModeBase is MarchMode;
        var march = MarchMode.TeamPace;
        var isNearWave = !App.Television && !isClose && runsOn && GameManager.ins!.gameModeBase is MarchMode { IsEndless: true };
        var forFallen = isNearWave ? ForFallenOfWave : ForFallen;
        // The view leans to who has the stage in a duel, and the other one would leave the picture.
        var first = isClose ? subject : leader;
        float? leaning = duel && first && first.characterHealth.isAlive ? Place.DirectionToLocal(first.transform.Position + first.characterRenderer.Aside - start).X : null;
        var isLastBlow = isClose && !subject!.characterHealth.isAlive;
        if (winners.Count > 0)
            return Approach();
        var usual = start.Y / -Place.Forward.Y;
        var nearest = isAlone ? 0 : isLastBlow ? LastStriker.IsShown ? LastCloseUpWithStriker : Math.Min(LastCloseUp, subject!.characterRenderer.IsGiant ? Nearest : 1) : isClose && !(acts && acts!.IsDuel) ? CloseUp : Nearest;
        // The lower the view, the farther off it usually is. Before a boss, who lowers it, it comes as near as before others.
        var closest = nearest * start.Y / MathF.Sin((pitch + (acts ? acts!.Lowered : 0)) * Maths.ToRadians);
        var farthest = float.PositiveInfinity;
        var (team, meets) = ((across, upright), (float?)null);
        if (isAlone)
            IncludeWhole(subject!);
        else if (isClose && !isLastBlow)
            Include(subject!);
        if (!isClose || keepsOthers)
        {
            foreach (var fighter in CharacterManager.Fighters)
                if (fighter.characterHealth.hud)
                    Include(fighter);
            // The others are seen all the way, above the team or beside it. Only a great demon would rise behind the controls.
            if (GameManager.ins && GameManager.ins.gameModeBase is MarchMode mode && mode.IsWithin(Approaching)
                && Enemy.enemies.Find(static enemy => enemy.AwaitsHeroes && enemy.Object.Get<BossGestures>()) is var demon && demon)
            {
                (team, meets) = ((across, upright), MostMet * Maths.Step(Approaching, Meeting, mode.WayLeft));
                Include(demon!);
            }
            // Whoever falls in the last blow is seen whole, however far off.
            if (!across.IsEmpty && !isLastBlow)
                farthest = Retreat() + usual * forFallen;
            var living = (across, upright);
            foreach (var body in DeathAnimation.All)
                if (!body.HasBeenSeen && (!isLastBlow || !LastStriker.IsShown || body.Character!.characterRenderer.IsBacklit))
                    IncludeFallen(body);
            if (Retreat() > farthest + usual * forFallen)
                (across, upright) = living; // He lies so far off that the picture would be empty.
        }
        if (across.IsEmpty)
            return Vector3.Zero;
        var back = Math.Min(farthest, Retreat());
        if (acts)
            back += (usual + back) * acts.Wider;
        if (isLastBlow && !LastStriker.IsShown)
        {
            var fallen = Place.DirectionToLocal((subject!.Object.Get<DeathAnimation>() is var laid && laid && laid.Size > 0 ? laid.Bed : subject.characterRenderer.Standing) - start).X;
            var farther = CharacterManager.Fighters.Count() == 1 ? Centring : subject.characterRenderer.IsGiant ? 1 : CentringAmongTeam;
            back = Math.Max(back, Math.Min(across.RetreatTo(fallen), (usual + back) * farther - usual));
            return new(across.ShiftTo(fallen, back), upright.Shift(back, Lowered), -back);
        }
        var all = Shift(back);
        if (meets is null || team.across.IsEmpty)
            return all;
        (across, upright) = team;
        return Maths.Blend(Shift(Retreat()), all, meets.Value);

        Vector3 Shift(float back) =>
            new(across.Shift(back, MarchMode.IsMarching ? MarchAside : .5f), upright.Shift(back, MarchMode.IsMarching ? MarchLowered : Lowered), -back);

        Vector3 Approach()
        {
            var (height, depth) = (0f, float.PositiveInfinity);
            foreach (var winner in winners)
            {
                Include(winner);
                height = Math.Max(height, winner.characterRenderer.Stature);
                depth = Math.Min(depth, Place.DirectionToLocal(winner.transform.Position + winner.characterRenderer.Aside - start).Z);
            }
            if (BeatenInDuel is var loser && loser)
                IncludeFallen(loser);
            var giant = GiantBehind;
            if (giant)
                IncludeBehind(giant!);
            var fitting = Math.Max(Math.Max(across.Retreat, upright.Retreat) + depth, WinnersDistance * height);
            var left = Maths.Step(WinnersTime, 0, (float)(Time.RealNow - wonAt));
            var away = fitting * (1 + WinnersApproach * left) - depth;
            // The loser of a duel lies at his side. As far as both stay well in the picture, the winner has its middle.
            const float edge = .2f;
            var shift = winners.Count == 1 && !giant
                ? across.ShiftTo(Place.DirectionToLocal(winners[0].characterRenderer.Standing - start).X, away, edge) : across.Shift(away, .5f);
            return new(shift, upright.Shift(away, 1), -away);
        }

        // The view goes round until he is in his place. Only the picture's edge can cut through him, as the controls have gone.
        void IncludeBehind(DeathAnimation giant)
        {
            var overHorns = App.Television ? .08f : .05f;
            var (seen, middle) = (Place.DirectionToLocal(giant.Bed + new Vector3(0, giant.Room.Y / 2) - start), 0f);
            var highest = seen.Y - (1 - top - overHorns) * 2 * half * seen.Z;
            upright.Include(highest, highest, seen.Z);
            if (App.Television && winners.Count > 1)
                middle = seen.X;
            else
            {
                foreach (var winner in winners)
                    middle += Place.DirectionToLocal(winner.characterRenderer.Standing - start).X / winners.Count;
                middle += besideGiant * MathF.Sin(BesideGiant * Maths.ToRadians) * ((giant.Bed - winners[0].characterRenderer.Standing) with { Y = 0 }).Length;
            }
            across.Include(middle - giant.Room.X / 2, middle + giant.Room.X / 2, seen.Z);
        }

        float Retreat() => Math.Max(Math.Max(across.Retreat, upright.Retreat), closest - usual);

        void IncludeWhole(CharacterCom fighter)
        {
            const float halfWidth = .9f, ring = .4f, staff = 2.1f;
            var size = fighter.characterRenderer.Stature;
            var tall = App.Television && fighter.Object.Get<BossGestures>() is var giant && giant ? giant.Crown : staff;
            var foot = Place.DirectionToLocal(fighter.characterRenderer.Standing - start);
            var top = Place.DirectionToLocal(fighter.characterHealth.hud!.target.Position - start);
            across.Include(foot.X - halfWidth * size, foot.X + halfWidth * size, foot.Z);
            upright.Include(foot.Y - ring * size, foot.Y, foot.Z);
            var held = Place.DirectionToLocal(fighter.characterRenderer.Standing + new Vector3(0, tall * size) - start);
            upright.Include(top.Y, Math.Max(top.Y, held.Y), top.Z);
        }

        void IncludeFallen(DeathAnimation body)
        {
            var (middle, room) = (Place.DirectionToLocal(body.Bed - start), RestingPlace.Lying * body.Size / 2);
            across.Include(middle.X - room.X, middle.X + room.X, middle.Z);
            // A giant is still upright when the blow throws him back.
            var mounts = body.Character!.characterSkill.mountPointsDic;
            var (trunk, head) = (Seen(MountPointType.Body), Seen(MountPointType.Head));
            across.Include(trunk.X - Radius * body.Size, trunk.X + Radius * body.Size, trunk.Z);
            var looks = body.Character.characterRenderer;
            if (looks.IsBacklit)
            {
                var reach = (RadiusInLastBlow + Crowd.Wider(looks)) * body.Size * looks.Growth; // He is thrown back with his head first.
                across.Include(head.X - reach, head.X + reach, head.Z);
                upright.Include(head.Y, head.Y + reach, head.Z);
                if (!IsGiant(body) && LastStriker.IsShown && Place.DirectionToLocal(body.Bed + new Vector3(0, body.Highest) - start) is var highest)
                    upright.Include(highest.Y, highest.Y, highest.Z);
            }
            upright.Include(middle.Y - room.Y, Math.Max(middle.Y + room.Y, head.Y), middle.Z);
            if (body.Character.characterHealth.hud is var hud && hud && body.Object.Get<BossGestures>())
            {
                if (IsFelledAlone(body) || looks.IsBacklit)
                {
                    var reach = Antlers * body.Size * body.Character.characterRenderer.Growth;
                    across.Include(head.X - reach, head.X + reach, head.Z);
                }
                IncludeHorns(Place.DirectionToLocal(hud.target.Position - start));
            }

            Vector3 Seen(MountPointType point) => Place.DirectionToLocal(mounts[point].Position - start);
        }

        void Include(CharacterCom fighter)
        {
            var body = fighter.characterRenderer;
            var ground = fighter.transform.Position + body.Aside;
            if (crowd && crowd!.IsRound && !isLastBlow)
            {
                // A great demon drives them off only for a moment, and they come back to their places.
                IncludeAt(ground + body.Missed, body);
                return;
            }
            // The lag would leave the first of those who march behind the controls, and show a wave from far until the last hero has come. In a high picture
            // the spots on which fighters run to and fro say little about where they are seen, and would drive the view far away when a fight begins.
            if (runsOn && (App.Television && !(crowd && crowd!.MeetsWave) || march is { }))
                ground += (march is { } together && body.IsOurs ? together : fighter.characterControl.agent.Velocity) * Lag;
            IncludeAt(ground, body);
            if ((runsOn || crowd && crowd!.ClearsSides) && body.Missed != Vector3.Zero)
                IncludeAt(ground + body.Missed * (isNearWave ? BeyondEdge : 1), body);
        }

        void IncludeAt(Vector3 ground, CharacterRenderer body)
        {
            const float leap = .1f;
            var size = body.Size;
            var foot = Place.DirectionToLocal(ground - start);
            // Only on television do the bars lie close above the free part, where they would cover a giant's head.
            var tallness = App.Television ? Math.Max(size, body.Stature) : size;
            var height = isLastBlow ? Math.Max(Height * size, body.Crown * body.Stature * body.Growth)
                : runsOn && App.Television && !body.IsOurs ? Math.Max(Height * tallness, body.Crown * body.Stature) : Height * tallness; // Bars stand over horns.
            var top = Place.DirectionToLocal(ground + new Vector3(0, height) - start);
            // The striker of the last blow stays far ahead in his lunge. His body only follows him to his place after the view.
            var aside = isLastBlow && body.Growth > 1 ? Place.DirectionToLocal(ground + body.Standing - body.MainRenderer!.Place.Position - start).X : foot.X + (leaning is { } middle ? (foot.X - middle) * Closer : 0);
            var growth = HighLightCamera.GrowthSoon(body);
            var halfWidth = isLastBlow ? RadiusInLastBlow * size * body.Growth : duel && winners.Count == 0 ? (duel!.HalfWidthOf(growth) + Crowd.Wider(body)) * body.Stature * growth + (growth > 1 ? 0 : DuelRing.Air) : Math.Max(crowd && crowd!.IsRound ? RadiusRoundGiant : Radius, body.IsGiant ? body.HalfWidth : 0) * size;
            across.Include(aside - halfWidth, aside + halfWidth, top.Z);
            upright.Include(foot.Y - Radius * size / 2, foot.Y, foot.Z);
            var giant = body.Object.Get<BossGestures>();
            if (!giant) // His life is shown above, among the controls.
                upright.Include(top.Y, top.Y + (isLastBlow ? 0 : Headroom), top.Z);
            if (march is { } && body.IsOurs && MarchTop < Free.Top)
                upright.Include(top.Y, top.Y + (Free.Top - MarchTop) * 2 * half * top.Z, top.Z);
            if (!giant)
                return;
            var wings = Math.Max(Wings, body.HalfWidth) * body.Stature;
            across.Include(foot.X - wings, foot.X + wings + BesideButtons * 2 * half * App.Width / App.Height * foot.Z, foot.Z);
            IncludeHorns(Place.DirectionToLocal(ground + new Vector3(0, (giant!.Crown + leap) * giant.SteadyStature) - start));
        }

        // Horns may reach over the free part, up to the controls.
        void IncludeHorns(Vector3 tip)
        {
            var height = tip.Y - Math.Max(0, HornsCeiling - top) * 2 * half * tip.Z;
            upright.Include(height, height, tip.Z);
        }
    }

    /// <summary>One axis of the picture. The edges of its free part are slopes from the camera; it notes how far fighters are from them.</summary>
    internal struct Axis(float from, float to, float halfSlope)
    {
        readonly float low = (2 * from - 1) * halfSlope;
        readonly float high = (2 * to - 1) * halfSlope;
        float leastShift = float.NegativeInfinity;
        float mostShift = float.PositiveInfinity;

        public void Include(float min, float max, float depth)
        {
            leastShift = Math.Max(leastShift, max - high * depth);
            mostShift = Math.Min(mostShift, min - low * depth);
        }

        public readonly bool IsEmpty => float.IsInfinity(leastShift);

        /// <summary>How far the camera has to go back until all fit; below 0, how much nearer it could come.</summary>
        public readonly float Retreat => (leastShift - mostShift) / (high - low);

        /// <param name="share">Where between the upper and the lower edge those are shown who leave room.</param>
        public readonly float Shift(float back, float share) => Maths.Blend(leastShift - high * back, mostShift - low * back, share);

        /// <summary>The same until this place is in the middle of the picture with all others round it.</summary>
        public readonly float RetreatTo(float place) => Math.Max((leastShift - place) / high, (mostShift - place) / low);

        /// <summary>Shows a place as near to the middle as the others leave it.</summary>
        /// <param name="edge">The share of the room beside them that stays free at each side.</param>
        public readonly float ShiftTo(float place, float back, float edge = 0) => Math.Min(Math.Max(place, Shift(back, edge)), Shift(back, 1 - edge));
    }
}
