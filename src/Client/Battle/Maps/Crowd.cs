using System.Runtime.InteropServices;

namespace Game;

/// <summary>
/// Shows fighters a little beside the spots on which they stand, so that nobody hides another. A <see cref="Formation"/> gives each a place,
/// and from there they push one another apart. Distances and areas of the fight are measured from the spots. It stands after all that moves
/// the camera, on the same object.
/// </summary>
public class Crowd : Component
{
    /// <summary>How much more those need who swing weapons, opponents and the caster of a great skill: from side to side, and in depth.</summary>
    const float Swinging = .6f, SwingingOver = 1.5f;

    /// <summary>The share of the way to one another that winners go in a second, and the share of the usual room that each has there.</summary>
    const float Gathering = 6, Closer = .6f;

    /// <summary>How much farther somebody goes to one side than back. Over another's head, only his own would be seen.</summary>
    const float Sideways = 1.5f;

    /// <summary>How much higher a head comes in a leap, and up to which share of his height a giant may hide somebody.</summary>
    const float Leap = .5f, HiddenByGiant = .3f;

    /// <summary>How far behind his spot a giant is shown for each size by which he is larger than others, so that the small stand before him.</summary>
    const float GiantsBack = 1.2f;

    /// <summary>The pace below which somebody stands.</summary>
    const float Standing = .1f;

    /// <summary>How fast a fighter gets back to his place.</summary>
    const float Fastest = 8;

    /// <summary>The same among those who march together in a high picture. Any faster, they would seem to jump aside.</summary>
    const float Gliding = 5;

    /// <summary>How much faster than others a boss leaps to where he comes down.</summary>
    const float Charging = 3;

    /// <summary>
    /// How much faster all make room for who has the stage, so that he is seen whole before his skill begins, and how much heavier than others
    /// he is pushed.
    /// </summary>
    const float Hurry = 2, StageWeight = 10, WaitingWeight = .01f;

    /// <summary>The share of the way out from behind the controls at the picture's sides that a fighter goes in a second.</summary>
    const float Clearing = 15;

    /// <summary>The room from side to side.</summary>
    public float Beside = 1.4f;

    /// <summary>The same on the march, where nobody swings a weapon; 0 keeps that of fights.</summary>
    public float BesideOnMarch;

    /// <summary>The same for a team and a wave that are shown from near.</summary>
    const float Closely = 1;

    /// <summary>The share of an overlap that is mended in a second. 0 lets everybody stand firm, also when somebody lunges at him.</summary>
    public float Pushing = 12;

    /// <summary>The share of the way back to his place that a fighter goes in a second. Who runs is seen ahead of his place, the farther the smaller it is.</summary>
    public float Returning = 4;

    /// <summary>The share of their height by which others may stand before a giant who towers over them, and so is seen all the same.</summary>
    public float BeforeGiants;

    /// <summary>The share of his height up to which somebody may stand before another, whose face is seen over him all the same.</summary>
    public float Hidden;

    /// <summary>How far from the court to each side and behind it nothing stands in which a fighter would be seen.</summary>
    static readonly Vector2 freeGround = App.Television ? new(1.7f, .3f) : new(.7f, .3f);

    readonly List<CrowdMember> members = [];
    readonly SideSteps sideSteps;
    readonly StagePlaces stagePlaces;
    readonly Dashes dashes;
    Parting parting;

    /// <summary>Lets all make room for those whom the leading blow has brought among them, or thrown there.</summary>
    Parting partingAtBlow;

    /// <summary>Who had the stage in the frame before.</summary>
    CharacterRenderer? leader;
    Camera camera = null!;
    Formation? formation;
    Field? land;

    /// <summary>Whether this is the first frame of a march with a new team.</summary>
    bool opens;

    /// <summary>Whether places are spread until there is air between all heads. Those round a giant have too little room for it.</summary>
    bool leavesAir;

    /// <summary>Whether a team and a wave stand close together, so that a high picture shows them from near. A great demon throws those round him about.</summary>
    bool isClose;

    /// <summary>The directions on the ground from side to side and in depth, as the viewer sees them, and his place.</summary>
    Vector3 right, ahead;
    Vector2 eye;

    /// <summary>
    /// Whether it brings fighters out from behind the controls at the picture's sides. Duellists stand far apart, and a high picture has its controls
    /// above and below.
    /// </summary>
    internal bool ClearsSides => App.Television && formation && formation!.Active && Pushing > 0;

    /// <summary>
    /// Whether the last blow has just fallen. Those who still stand only step out of each other's way, as seen by the view that has turned to the fallen.
    /// </summary>
    bool MakesRoomAfterFight => GameManager.ins.IsEnding && !FightFraming.ShowsWinners && !MarchMode.IsMarching && Pushing > 0;

    /// <summary>Where the one who has the stage stands in the picture, however he dashes.</summary>
    internal Vector3? StagePlace => stagePlaces.Leaders;

    /// <inheritdoc cref="StagePlaces.DragonsSide"/>
    internal int DragonsSide => StagePlace is { } ? stagePlaces.DragonsSide : 0;

    /// <summary>Where somebody stands, or will as soon as he has made room for a great skill.</summary>
    internal Vector3 PlaceOf(CharacterRenderer body) => stagePlaces.Of(body) ?? body.Standing;

    /// <summary>The way that somebody still has to his place among the others.</summary>
    internal Vector3 WayToPlace(CharacterRenderer body) =>
        CrowdMember.IndexOf(CollectionsMarshal.AsSpan(members), body) is >= 0 and var place ? InWorld(members[place].Home - members[place].At) : default;

    /// <summary>Whether a great demon is among them, round whom each has a place in the arc, and the most room from side to side there.</summary>
    internal bool IsRound { get; private set; }
    const float Round = 1.2f;

    /// <summary>Whether each has a place of his own before a great demon or the world boss.</summary>
    bool FacesDemon => IsRound || formation is BossCourt;

    /// <summary>The share of his height up to which a hero may stand before another there. A wide picture shows them from low, in two rows.</summary>
    static float HiddenRound => App.Television ? .5f : 0;

    /// <summary>
    /// Whether a wide picture shows a team opposite a wave with a giant. He takes so much of its width that the heroes stand as close together as round a great
    /// demon, so that the view comes near.
    /// </summary>
    internal bool FacesGiant { get; private set; }

    /// <summary>Whether a team and a wave fight, each on its side.</summary>
    internal bool MeetsWave => MarchMode.Court && !MarchMode.IsMarching && !IsRound && !GameManager.ins.NotInBattle && !GameManager.ins.IsEnding && formation && formation.Active;

    /// <summary>Whether somebody has a place beside a great skill, and is seen there whatever he does.</summary>
    bool IsStaged(CharacterRenderer body) => !GameManager.ins.IsEnding && stagePlaces.Of(body) is { };

    /// <summary>The middle of the free ground between two sides, or nothing while there is none.</summary>
    internal Vector3? Lane => formation && StagePlace is null ? formation!.Lane : null;

    /// <summary>Whether two teams stand opposite each other.</summary>
    internal bool TeamsMeet => formation && formation!.TeamsMeet;

    /// <summary>Whether heroes are shown in an arc before a boss.</summary>
    bool HasArc => formation && formation!.Arc.X > 0 && (IsRound || !formation.OnlyRoundBosses);

    public Crowd() => (sideSteps, stagePlaces, dashes, parting, partingAtBlow) = (new(this), new(this), new(this), new(this), new(this, isAtBlow: true));

    protected override void OnCreated() => camera = Object.Get<Camera>()!;

    protected override void OnStarted() => (formation, land) = (Object.Get<Formation>(), Scenes.Find<Field>());

    /// <summary>Forgets how far it has parted fighters who have just been given other places.</summary>
    internal void KeepNewPlaces()
    {
        (parting, partingAtBlow) = (new(this), new(this, isAtBlow: true));
        dashes.Undo();
    }

    /// <inheritdoc cref="Dashes.Start"/>
    internal bool Dash(CharacterRenderer body, CharacterRenderer target, bool isInTime, float untilBlow) =>
        (Pushing > 0 || GameModeGlory.Ins is { }) && dashes.Start(body, target, camera, isInTime, untilBlow);

    protected override void OnLateFrame()
    {
        if (!camera.Active || Time.Delta <= 0 || !GameManager.ins || !GameManager.ins.IsShow || Place.Forward.Y > -.1f)
            return;
        var real = Math.Min(Time.RealDelta, 1f / 30);
        dashes.Undo();
        // For a great skill all make room from where they are seen, or they would be carried back past its caster.
        var now = HighLightCamera.OnStage is var caster && caster ? caster.characterRenderer : null;
        if (now && !ReferenceEquals(now, leader))
            (parting, partingAtBlow) = (new(this), new(this, isAtBlow: true));
        else
        {
            partingAtBlow.Undo();
            parting.Undo();
        }
        leader = now;
        // Those who still stand make room and gather while time is slow.
        Arrange(leader ? real * Hurry : FightFraming.ShowsWinners || MakesRoomAfterFight ? real : Time.Delta, newcomersOnly: false);
        if (members.Exists(static member => !member.Body.HasRoom))
        {
            if (formation && formation!.TeamsMeet && members.TrueForAll(static member => !member.Body.HasRoom))
                KeepNewPlaces(); // They were parted where they stood while the fight loaded.
            MakeRoomForNewcomers();
        }
        var isOpen = Pushing > 0 && !GameManager.ins.IsEnding && !FightFraming.IsScripted && !FightFraming.ShowsWinners;
        parting.Take(CollectionsMarshal.AsSpan(members), camera, real, isOpen && (!TeamsMeet || leader));
        if (GameManager.ins.IsEnding)
            dashes.End();
        else
            dashes.Take(real);
        partingAtBlow.Take(CollectionsMarshal.AsSpan(members), camera, real, isOpen && dashes.IsAnySeen && !TeamsMeet);
        foreach (var member in members)
        {
            StayLow(member.Body, Time.RealDelta);
            Facing.Turn(member.Body);
        }
    }

    /// <summary>
    /// Only who strikes or is struck in the blow that all watch leaves the ground, and not far, so that one sees at every moment where each stands. Who has the stage
    /// leaps less, because he has grown and would rise behind the controls above. Between two teams and in duels nobody rises there, however a blow throws him up.
    /// </summary>
    void StayLow(CharacterRenderer body, float seconds)
    {
        const float lag = .08f, onStage = .35f, highest = .28f, falling = 5;
        if (body.MainRenderer is not Figure figure || body.IsGiant)
            return;
        var isOnStage = HighLightCamera.Shows(body);
        figure.Leaping = Maths.Blend(figure.Leaping, isOnStage ? onStage : 1, 1 - MathF.Exp(-seconds / lag));
        var room = TeamsMeet || formation is DuelRing
            ? camera.HeightBelow(HUDSpace.TextCeiling, body.Standing) / (body.Stature * body.Growth) - body.Crown : float.PositiveInfinity;
        if (body.characterHealth.isAlive && !GameManager.ins.IsEnding && LeadingBlow.Applies)
            room = isOnStage || LeadingBlow.Shows(body) || Time.Now < body.RejoicesUntil
                ? Math.Min(room, highest) : Math.Max(0, Math.Min(figure.Headroom, highest) - falling * seconds);
        figure.Headroom = room;
    }

    /// <summary>
    /// Shows those who have just come where they hide nobody, before the player sees them step there. When a march begins, the view has framed
    /// them where they stood until now. Then it is set anew, and from there they make room once more.
    /// </summary>
    void MakeRoomForNewcomers()
    {
        const int steps = 15;
        const float step = .05f;
        for (var i = 0; i < steps; i++)
            Arrange(step, newcomersOnly: true);
        var isNew = members.TrueForAll(static member => !member.Body.HasRoom);
        if (isNew && FightFraming.ShowsWinners)
        {
            // It has framed them where they fought, and from where it looks now, their places are a little different.
            FightFraming.FrameAnew();
            for (var i = 0; i < steps; i++)
                Arrange(step, newcomersOnly: true);
            FightFraming.FrameAnew();
        }
        opens = !opens && MarchMode.IsMarching && isNew;
        if (opens)
        {
            FightFraming.Cut();
            return;
        }
        foreach (var member in members)
            member.Body.HasRoom = true;
    }

    void Arrange(float seconds, bool newcomersOnly)
    {
        right = Place.Right;
        ahead = Vector3.Cross(right, Vector3.Up);
        eye = OnGround(Place.Position);
        FindMembers();
        IsRound = formation && formation!.Arc.X > 0 && !MarchMode.IsMarching && members.Exists(static member => member.Body.Object.Get<BossGestures>());
        FacesGiant = App.Television && MeetsWave && !HasArc && members.Exists(static member => BattleLine.IsGiant(member.Body));
        var all = CollectionsMarshal.AsSpan(members);
        var hasPlaces = formation && formation.Active;
        if (hasPlaces)
            formation!.Arrange(all);
        // Before their places are spread, or those who leave it would stand in others.
        if (HighLightCamera.Leader && HUDSpace.GreatName is { } name)
            foreach (ref var member in all)
                LeaveName(ref member, name);
        var moved = Vector2.Zero;
        if (FightFraming.ShowsWinners)
        {
            VictoryLine.Form(all, eye);
            GoToCourt(all); // They would stand in the gate or under the eaves behind it.
            if (FightFraming.BeatenInDuel is var loser && loser)
                StandOver(loser);
            else if (FightFraming.GiantBehind is var giant && giant)
                VictoryLine.LeaveGiant(all, OnGround(giant.Bed) - new Vector2(0, giant.Depth / 2), eye);
        }
        else if (hasPlaces && MakesRoomAfterFight && formation is not BossCourt) // There the others fight on, and their places follow the view.
        {
            foreach (ref var member in all)
                member.Home = member.At - member.Lunge;
            if (!LastStriker.IsShown)
                SpreadPlaces(all);
        }
        else if (hasPlaces && Pushing > 0)
        {
            if (MarchMode.Court)
                moved = GoToCourt(all);
            if (formation is not BossCourt)
                stagePlaces.Take(all, camera);
            // Places beside the caster of a great skill have been chosen together. Spread once more, they would drive somebody behind a giant.
            var keepsPlaces = StagePlace is { };
            if (!keepsPlaces && !TeamsMeet)
                SpreadPlaces(all);
            // In an arc each has a place for himself, until somebody grows for a great skill.
            if (formation!.TeamsMeet || keepsPlaces || MarchMode.Court)
                sideSteps.Clear(); // Each step would bring somebody before others of his rank or among the foes, and they would step aside in turn.
            else if (!MarchMode.IsMarching && (!HasArc || HighLightCamera.Leader))
                sideSteps.Take(all);
        }
        if (hasPlaces)
            formation!.Halt(all, moved);
        KeepApart(all);
        var pace = hasPlaces && !newcomersOnly ? MarchMode.TeamPace : null;
        foreach (var member in all)
            if (!newcomersOnly || !member.Body.HasRoom)
                Move(member, seconds, pace);
        if (hasPlaces && formation is DuelRing && all.Length == 2 && !FightFraming.ShowsWinners)
        {
            StopBeforeOther(all);
            KeepMiddle(all);
        }
    }

    /// <summary>
    /// A skill may carry a duellist to the other's spot at once. He is shown stopping before him, on his own side, because nobody pushes them apart.
    /// </summary>
    void StopBeforeOther(Span<CrowdMember> all)
    {
        const float halfHead = .75f;
        var isFirstOurs = all[0].Body.IsOurs;
        ref var left = ref all[isFirstOurs ? 0 : 1];
        ref var other = ref all[isFirstOurs ? 1 : 0];
        var way = Vector3.Dot(other.Body.transform.Position + other.Body.Aside - left.Body.transform.Position - left.Body.Aside, right);
        var missing = halfHead * (left.Size + other.Size) - way;
        if (missing <= 0)
            return;
        // Who has the stage keeps his place in the picture. Who is on the far side of his already would drive both and the view that follows them over the land.
        if (leader ? ReferenceEquals(other.Body, leader) : left.At.X - left.Home.X > other.Home.X - other.At.X)
            left.Body.Aside -= right * missing;
        else
            other.Body.Aside += right * missing;
        // From the picture's edge they come back together. Where it has no room for both yet, each is over it by the same.
        foreach (var share in (ReadOnlySpan<float>)[1, .5f])
        {
            var back = right * ((Outside(left.Body) + Outside(other.Body)) * share);
            left.Body.Aside -= back;
            other.Body.Aside -= back;
        }
    }

    /// <summary>
    /// Keeps the middle between two duellists near the one between their spots. The view follows both, and the edge of a picture that is too narrow for them
    /// would drive them before it, over the land and off the court.
    /// </summary>
    void KeepMiddle(Span<CrowdMember> all)
    {
        const float farthest = .6f;
        var away = Vector3.Dot(all[0].Body.Aside + all[1].Body.Aside, right) / 2;
        var back = right * (away - Math.Clamp(away, -farthest, farthest));
        foreach (var member in all)
            member.Body.Aside -= back;
    }

    /// <summary>How far somebody is over the picture's left edge (below 0) or its right one.</summary>
    float Outside(CharacterRenderer body)
    {
        if (body.RunsIn)
            return 0;
        var at = body.Aside;
        Hold(body, 0);
        var way = Vector3.Dot(at - body.Aside, right);
        body.Aside = at;
        return way;
    }

    /// <summary>
    /// The nearest ground on which somebody is seen free of the scenery. In a fight that is the court, also for those who wait on the next one; who
    /// marches has the road, and giants tower over all.
    /// </summary>
    Vector3 OnFreeGround(CharacterRenderer body, Vector3 at)
    {
        const float noticed = .01f;
        // On a ring the scenery makes room for winners, and in a wide picture for those round a great demon, who need more than the court's breadth.
        var isCleared = land && land!.Ring > 0 && (FightFraming.ShowsWinners || App.Television && IsRound);
        if (!land || body.IsGiant || isCleared || FightFraming.IsScripted || IsOnRoad(body) || formation && formation.IsOnFreeGround)
            return at;
        var free = land.ToCourt(at, MarchMode.Court is var court && court ? court.Position : at, freeGround);
        return (free - at).LengthSquared > noticed * noticed ? free : at;
    }

    /// <summary>Moves the places of all who fight, or wait for those who march, together, so that as few as possible have to crowd at the court's edge.</summary>
    /// <returns>How far they move.</returns>
    Vector2 GoToCourt(Span<CrowdMember> all)
    {
        var (least, most) = (Vector2.Zero, Vector2.Zero);
        foreach (var member in all)
        {
            var way = OnFreeGround(member.Body, member.Home) - member.Home;
            least = new(Math.Min(least.X, way.X), Math.Min(least.Y, way.Y));
            most = new(Math.Max(most.X, way.X), Math.Max(most.Y, way.Y));
        }
        foreach (ref var member in all)
            if (!IsOnRoad(member.Body))
                member.Home += least + most;
        return least + most;
    }

    /// <summary>
    /// Whether somebody marches, is about to, or still runs up to the court on which the fight has begun. Kept on the court already, all who come would
    /// be seen at the one spot where their road reaches it.
    /// </summary>
    static bool IsOnRoad(CharacterRenderer body) => MarchMode.Court && body.IsOurs
        && (MarchMode.IsMarching || GameManager.ins.NotInBattle || body.Arrives && body.characterControl.agent.Velocity.Length > Standing);

    /// <summary>Keeps a place on the free ground.</summary>
    internal Vector2 OnFreeGround(CharacterRenderer body, Vector2 place)
    {
        var at = InWorld(place);
        return OnFreeGround(body, at) is var free && free == at ? place : OnGround(free);
    }

    /// <summary>Where on the ground something is, from side to side and in depth.</summary>
    internal Vector2 OnGround(Vector3 at) => new(Vector3.Dot(at, right), Vector3.Dot(at, ahead));

    internal Vector3 InWorld(Vector2 way) => right * way.X + ahead * way.Y;

    /// <summary>
    /// Shows the winner of a duel near the fallen, so that both are seen whole: behind him, or beside him if he has fallen farther away. The view of a
    /// wide picture is so flat that the fallen would hide his legs, and there is room beside him.
    /// </summary>
    void StandOver(DeathAnimation loser)
    {
        const float behind = 1.4f, beside = 1.3f, before = 1.2f;
        const float atHisSide = 1.7f, back = .4f;
        var bed = OnGround(loser.Bed);
        foreach (ref var winner in CollectionsMarshal.AsSpan(members))
        {
            var (size, way) = (winner.Body.Stature, winner.At - bed);
            winner.Home = bed + (App.Television ? new(MathF.CopySign(atHisSide * size, way.X), back * size)
                : way.Y > 0 ? new(0, behind * size) : new Vector2(MathF.CopySign(beside * size, way.X), Math.Max(way.Y, -before * size)));
        }
    }

    void FindMembers()
    {
        members.Clear();
        foreach (var fighter in CharacterManager.Fighters)
            Add(fighter.characterRenderer);
        // Who has just woken joins the others a frame later. Without him, those behind would step into his place.
        foreach (var enemy in Enemy.enemies)
            if ((enemy.AwaitsHeroes || enemy.Object.Active && CrowdMember.IndexOf(CollectionsMarshal.AsSpan(members), enemy.characterRenderer) < 0) && !FightFraming.ShowsWinners)
                Add(enemy.characterRenderer);

        void Add(CharacterRenderer body)
        {
            if (!body.MainRenderer)
                return;
            body.Rival = null;
            var spot = body.transform.Position;
            var foot = spot + body.Aside;
            // Others leave room where he will land, and don't give way to him while he comes from beyond the picture. In ranks nobody does for a swing or a blow.
            var isFirm = body.LeapsFromSide || TeamsMeet;
            var standing = isFirm ? foot : body.Standing;
            var head = body.MainRenderer is Figure figure && !isFirm ? figure.UnderHead : foot;
            var member = new CrowdMember(body, OnGround(spot), OnGround(standing), OnGround(head), OnGround(standing - foot));
            member.Home.Y += GiantsBack * Math.Max(0, body.Stature / CharacterRenderer.FightSize - 1);
            members.Add(member);
        }
    }

    /// <summary>
    /// Gives somebody whom the name of a great skill would hide a place beside, behind or before it. While it can be read, fighters run on
    /// and make room for the caster, so that nobody can tell before which place will stay free.
    /// </summary>
    void LeaveName(ref CrowdMember member, Rect name)
    {
        const float farthest = 2.5f;
        var body = member.Body;
        if (HighLightCamera.Shows(body) || body.Object.Get<Boss>())
            return;
        var figure = HUDSpace.FigureOf(body, camera);
        var foot = Seen(body.Standing);
        var (across, up) = (Seen(body.Standing + right).X - foot.X, Seen(body.Standing + ahead).Y - foot.Y);
        if (figure.Height <= 0 || across <= 0 || up <= 0)
            return;
        var way = member.Home - member.At;
        figure = figure with { X = figure.X + way.X * across, Y = figure.Y + way.Y * up };
        if (!figure.Overlaps(name))
            return;
        var free = FightFraming.FreePart;
        free = free with { X = free.X - App.Width / 2f, Y = free.Y - App.Height / 2f };
        var (best, least) = (Vector2.Zero, farthest);
        Try(new((name.X - figure.Right) / across, 0), figure.X - figure.Right + name.X >= free.X);
        Try(new((name.Right - figure.X) / across, 0), name.Right + figure.Width <= free.Right);
        Try(new(0, (name.Top - figure.Y) / up), name.Top + figure.Height <= free.Top);
        Try(new(0, (name.Y - figure.Top) / up), name.Y - figure.Height >= free.Y);
        member.Home += best;

        void Try(Vector2 step, bool isFree)
        {
            if (isFree && step.Length < least)
                (best, least) = (step, step.Length);
        }

        Vector2 Seen(Vector3 at) => HUDSpace.OnLayer(new(camera.WorldToViewport(at).X, camera.WorldToViewport(at).Y, 0, 0)).Center;
    }

    void Move(CrowdMember member, float seconds, Vector3? march)
    {
        var body = member.Body;
        var pace = body.characterControl.agent.Velocity.Length;
        // After a fight they stay where they are, until they go on. Nobody pushes those who have come together.
        // Who waits for the last of a marching team is shown in step with it, and needs his place to stay in. Those who cheer are seen whole.
        march = body.IsOurs ? march : null;
        var inStep = march is { } step && step.Length > Standing;
        var rests = !inStep && (GameManager.ins.NotInBattle || GameManager.ins.IsEnding) && pace < Standing && (body.HasRoom || !MarchMode.IsMarching);
        var isStaged = IsStaged(body);
        var way = MakesRoomAfterFight ? (member.Home - member.At) * Gathering
            : rests && body.HasRoom && !FightFraming.ShowsWinners && Time.Now >= body.RejoicesUntil ? Vector2.Zero
            : isStaged ? (member.Home - member.At) * (stagePlaces.Pace / Hurry)
            : member.Push * Pushing + (member.Home - member.At) * (FightFraming.ShowsWinners ? Gathering : rests && (body.HasRoom || !IsRound) ? 0 : Returning);
        if (body.Object.Get<BossGestures>() is { IsAway: true })
            (way, pace) = (way * Charging, pace + Fastest * Charging);
        var speed = isStaged ? InWorld(way) : Maths.MoveTowards(Vector3.Zero, InWorld(way), !App.Television && march is { } && body.HasRoom ? Gliding : Fastest + pace);
        // Each comes to a stop in his own line, however far he runs on to his victim. Shown ahead of his place, he would run in among his foes.
        if ((march ?? (MeetsWave && !isStaged ? Vector3.Zero : null)) is { } together)
            speed += (together - body.characterControl.agent.Velocity) with { Y = 0 };
        var shove = body.TakeShove(seconds);
        if (!TeamsMeet) // Ranks hold, or all would make room for each who is struck. Blows only throw him up and back for a moment.
            speed += shove;
        if (isStaged)
            body.Aside -= stagePlaces.TakeSteps(member);
        else if ((FacesDemon || TeamsMeet) && body.HasRoom) // However they run after one another and skills carry them, each keeps his place.
            body.Aside -= (body.transform.Position - body.LastSpot) with { Y = 0 };
        body.LastSpot = body.transform.Position;
        var before = body.Aside;
        body.Aside += speed * seconds;
        // The ranks of two teams reach a little beyond a court, where nothing hides them. Its edge would push the last into those before them.
        if (formation && formation.Active && !rests && !body.RunsIn && (!TeamsMeet || leader))
            KeepOnFreeGround(body);
        var free = body.Aside;
        if (!MarchMode.IsMarching && !FightFraming.IsScripted && !FightFraming.LeavesOthersOut && (!GameManager.ins.IsEnding || formation is BossCourt) && !body.RunsIn)
            Hold(body, seconds);
        // Whom the picture's edge or the court's keeps from his place stands there with both feet on the ground.
        body.Leap(pace < Standing && (!rests || MakesRoomAfterFight) ? (body.Aside - before) / seconds : Vector3.Zero, seconds);
        body.Missed = body.Aside == free && !IsRound ? Vector3.Zero : InWorld(member.Home - member.At);
    }

    void KeepOnFreeGround(CharacterRenderer body)
    {
        var at = body.transform.Position + body.Aside;
        var free = OnFreeGround(body, at);
        if (free == at)
            body.Arrives = IsOnRoad(body);
        else if (!body.Arrives) // Who has stopped before the court goes there by himself, as his place is on it.
            body.Aside = free - body.transform.Position;
    }

    /// <summary>
    /// Keeps him whole between the picture's edges and before the controls below, also where a blow, a swing or the crowd carries him over them. From
    /// behind the controls at the sides he comes out quickly, but not at once, or he would jerk with every turn of the view.
    /// </summary>
    void Hold(CharacterRenderer body, float seconds)
    {
        // The middle of a head lies so much farther over a bent body's feet than the neck. Who flies or falls has his crown at the side.
        const float overNeck = .4f, overCrown = .2f;
        // The view follows him, because it leaves more room.
        var halfWidth = body.Object.Get<BossGestures>() ? FightFraming.Wings : formation ? formation!.HalfWidthOf(body.Growth) : Formation.WithArms;
        var room = (halfWidth + Wider(body)) * body.Stature * body.Growth;
        var clearing = ClearsSides && FightFraming.IsFraming ? Math.Min(1, seconds * Clearing) : 0;
        var standing = TeamsMeet ? body.transform.Position + body.Aside : body.Standing; // He may be struck elsewhere.
        Keep(standing);
        if (body.MainRenderer is Figure figure && !TeamsMeet)
            Keep(figure.UnderHead + (figure.UnderHead - figure.Standing) * overNeck);
        if (body.characterHealth.hud is var hud && hud && !TeamsMeet)
            body.Aside -= right * camera.Excess(hud.target.Position, overCrown * body.Stature * body.Growth);
        body.Aside += ahead * Math.Max(0, FrontEdge + room / 2 - Math.Min(Vector3.Dot(body.transform.Position + body.Aside, ahead), Vector3.Dot(standing, ahead)));

        void Keep(Vector3 part)
        {
            body.Aside -= right * camera.Excess(part, room);
            if (clearing > 0)
                body.Aside -= right * (FightFraming.Hidden(part, room) * clearing);
        }
    }

    /// <summary>How much more room than others somebody needs to each side, to be seen whole with all that he wears, for a stature of 1.</summary>
    internal static float Wider(CharacterRenderer body)
    {
        const float usual = .34f;
        return body.IsGiant ? 0 : Math.Max(0, body.HalfWidth - usual);
    }

    /// <summary>The depth from which on the ground isn't behind the controls below the fight.</summary>
    float FrontEdge
    {
        get
        {
            var slope = (1 - 2 * FightFraming.FreePart.Y / App.Height) * MathF.Tan(camera.FieldOfView / 2 * Maths.ToRadians);
            return eye.Y + Place.Position.Y / MathF.Tan(Place.Angles.X * Maths.ToRadians + MathF.Atan(slope));
        }
    }

    void KeepApart(Span<CrowdMember> all)
    {
        foreach (ref var member in all)
            if (!IsStaged(member.Body))
                member.Home += member.Lunge; // Others make room for him there, and he for them.
        if (!TeamsMeet) // Their places leave room for all.
            PushApart(all, places: false);
    }

    /// <summary>
    /// Moves the places themselves until none hides another. Fighters who are only pushed aside from them would lean back, and still hide part of
    /// one another.
    /// </summary>
    void SpreadPlaces(Span<CrowdMember> all)
    {
        var rounds = HasArc ? 6 : 12; // An arc has a place for each, and would only grow wider.
        // Where heroes also stand in arcs, a wide picture shows waves in a bow with air between all.
        isClose = !App.Television && (HasArc ? !members.Exists(static member => member.Body.IsGiant || member.Body.Object.Get<BossGestures>()) : MarchMode.Court);
        leavesAir = !MarchMode.IsMarching && !GameManager.ins.IsEnding && formation is not BossCourt && !FacesGiant && (!HasArc || isClose);
        for (var round = 0; round < rounds; round++)
        {
            if (!PushApart(all, places: true) && round > 0)
                return;
            foreach (ref var member in all)
            {
                member.Home = OnFreeGround(member.Body, member.Home);
                // No view follows them there, and all whom the picture's edge stops would stand in one another.
                if (formation is BossCourt && !member.Body.IsGiant && !member.Body.StaysOutside)
                    member.Home.X -= camera.Excess(InWorld(member.Home), Formation.WithArms * member.Size);
            }
        }
    }

    /// <summary>
    /// Takes every two by the shorter way apart, sideways or in depth, if the front one hides the other: their places, or else how they are pushed from
    /// where they are seen.
    /// </summary>
    /// <returns>Whether any two were in each other's way.</returns>
    bool PushApart(Span<CrowdMember> all, bool places)
    {
        var isCrowded = false;
        for (var i = 0; i < all.Length; i++)
            for (var j = i + 1; j < all.Length; j++)
                isCrowded |= all[i].Home.Y <= all[j].Home.Y ? PushApart(ref all[i], ref all[j], places) : PushApart(ref all[j], ref all[i], places);
        return isCrowded;
    }

    bool PushApart(ref CrowdMember front, ref CrowdMember back, bool places)
    {
        const float passing = .2f;
        if (Wait(front, back) || HoldsRow(front.Body) && (HoldsRow(back.Body) || back.Body.IsGiant) || HoldsRow(back.Body) && front.Body.IsGiant || (!places || App.Television) && KeepTheirPlaces(front.Body, back.Body))
            return false;
        var (width, depth) = Room(front, back, places ? back.Home.Y : back.At.Y, swings: !places);
        if (FightFraming.ShowsWinners)
            width *= Closer;
        var share = HoldsRow(front.Body) ? 0 : HoldsRow(back.Body) ? 1 : ShareOfFront(front.Body, back.Body);
        var way = places ? Way(front.Home, back.Home) : Way(front.Head, back.Head);
        if (!places && !FightFraming.ShowsWinners && front.At.Y > back.At.Y + passing)
        {
            // They still have to pass each other, and do so side by side.
            way = Way(back.Head, front.Head);
            if (MathF.Abs(way.X) >= width || way.Y >= depth)
                return false;
            var side = 2 * (front.At.X - back.At.X) - Way(front.Home, back.Home).X;
            var aside = (side < 0 ? -width : width) - way.X;
            Push(ref front, new(aside * share, 0), places);
            Push(ref back, new(aside * (share - 1), 0), places);
            return true;
        }
        if ((Overlap(ref front, ref back, way, width, depth) ?? (places ? Crowding(front, back, way) : null)) is not { } push)
            return false;
        Push(ref front, -push * share, places);
        Push(ref back, push * (1 - share), places);
        return true;
    }

    /// <summary>Whether somebody fights in the row of a team on a court, which leaves room for each. Foes give way to it, and giants are seen over it.</summary>
    bool HoldsRow(CharacterRenderer body) => MarchMode.Court && !MarchMode.IsMarching && body.IsOurs && !IsRound && !leader && !GameManager.ins.IsEnding;

    /// <summary>
    /// Whether both have places of their own round a great demon. Whom he throws past another goes straight back there, or they would hold each other up on the
    /// wrong sides.
    /// </summary>
    bool KeepTheirPlaces(CharacterRenderer one, CharacterRenderer other) =>
        FacesDemon && !leader && one.HasRoom && other.HasRoom && !one.IsGiant && !other.IsGiant;

    /// <summary>
    /// Moves somebody's place, or him from it. Guests on the world boss's court are never pushed inwards, where they would stand among the own heroes or
    /// behind the boss's arms.
    /// </summary>
    void Push(ref CrowdMember member, Vector2 way, bool places)
    {
        if (formation is BossCourt && BossCourt.IsGuest(member.Body) && way.X * (member.Home.X - eye.X) < 0)
            way.X = 0;
        (places ? ref member.Home : ref member.Push) += way;
    }

    /// <summary>Whether somebody would neither hide another at this place nor be hidden there.</summary>
    internal bool IsFree(Vector2 place, CrowdMember member)
    {
        member.Home = place;
        if (OnFreeGround(member.Body, place) != place)
            return false;
        foreach (var other in members)
            if (other.Body != member.Body && (place.Y <= other.Home.Y ? Hides(member, other) : Hides(other, member)))
                return false;
        return true;

        bool Hides(in CrowdMember front, in CrowdMember back)
        {
            var (way, (width, depth)) = (Way(front.Home, back.Home), Room(front, back, back.Home.Y, swings: false));
            return MathF.Abs(way.X) < width && way.Y < depth;
        }
    }

    /// <summary>
    /// The direction nearest to this one in which a blow can throw somebody so far without his landing on others. It is shorter than 1 where there is
    /// less room.
    /// </summary>
    internal Vector3 FreeFlight(CharacterRenderer body, Vector3 away, float far, float widest)
    {
        const float turn = 30, effort = .03f, shorter = .6f, effortOfShorter = .08f, intoScenery = .15f;
        if (Pushing == 0 || CrowdMember.IndexOf(CollectionsMarshal.AsSpan(members), body) is var index && index < 0)
            return away;
        var member = members[index];
        var (best, least) = (away, float.PositiveInfinity);
        for (var length = 1f; length > .3f; length *= shorter)
            for (var degrees = 0f; degrees <= widest; degrees += turn)
                for (var side = -1; side <= 1; side += 2)
                {
                    var flight = Quaternion.FromAngles(0, degrees * side, 0) * away * length;
                    var cost = degrees / turn * effort + (length < 1 ? effortOfShorter / length : 0);
                    var end = member.At + OnGround(body.Dashed + flight * far);
                    cost += (OnFreeGround(body, end) - end).Length * intoScenery;
                    if (cost < least && Covered(end, member, soon: true) + cost is var all && all < least)
                        (best, least) = (flight, all);
                }
        return best;
    }

    /// <summary>How much of somebody others would cover at a place, or he of them: 1 for the whole width and height of one.</summary>
    /// <param name="soon">Whether the others are where blows drive them now, instead of at their places.</param>
    internal float Covered(Vector2 place, CrowdMember member, bool soon = false)
    {
        member.Home = InPicture(place, member);
        var covered = 0f;
        foreach (var other in members)
            if (other.Body != member.Body && other.Body.MainRenderer)
            {
                var seen = other;
                seen.Home = InPicture(soon ? other.At + OnGround(other.Body.ShoveLeft) : other.Home, other);
                covered += member.Home.Y <= seen.Home.Y ? Cover(member, seen) : Cover(seen, member);
            }
        return covered;

        float Cover(in CrowdMember front, in CrowdMember back)
        {
            var (way, (width, depth)) = (Way(front.Home, back.Home), Room(front, back, back.Home.Y, swings: false));
            depth += HeadTurnedUp(front, back.Home.Y);
            return Math.Max(0, 1 - MathF.Abs(way.X) / width) * Math.Max(0, 1 - way.Y / depth);
        }
    }

    /// <summary>How much farther back a head hides others because it is turned up to the viewer, the more so the steeper he looks down.</summary>
    float HeadTurnedUp(in CrowdMember front, float farAway)
    {
        const float neck = .7f;
        var (away, above) = (farAway - eye.Y, Place.Position.Y);
        return front.Size * (front.Crown - neck) * (MathF.Sqrt(away * away + above * above) - away) / above;
    }

    /// <summary>Whether a place lies on the free ground and in the picture.</summary>
    internal bool IsOpen(Vector2 place, CrowdMember member) => OnFreeGround(member.Body, place) == place && InPicture(place, member) == place;

    /// <summary>Where somebody is seen whom the picture's edge keeps from a place.</summary>
    internal Vector2 InPicture(Vector2 place, in CrowdMember member)
    {
        var (at, room) = (InWorld(place), Formation.WithArms * member.Size);
        place.X -= camera.Excess(at, room);
        if (ClearsSides && FightFraming.IsFraming)
            place.X -= FightFraming.Hidden(at, room);
        return place;
    }

    /// <summary>
    /// Lets the picture show each place as far aside as if it lay at the same depth as the middle. The ranks nearer to the viewer would otherwise come before
    /// those behind, between whom they are to be seen.
    /// </summary>
    internal void LayInColumns(Span<CrowdMember> all, Vector2 middle)
    {
        foreach (ref var member in all)
            member.Home.X = middle.X + (member.Home.X - middle.X) * Away(member.Home) / Away(middle);

        float Away(Vector2 place) => Vector3.Dot(InWorld(place) - Place.Position, Place.Forward);
    }

    /// <summary>Whether both wait on the next court. They have their places for the view from there, which is still turning.</summary>
    bool Wait(in CrowdMember one, in CrowdMember other) =>
        formation && formation.Active && MarchMode.IsMarching && !one.Body.IsOurs && !other.Body.IsOurs;

    /// <summary>How far apart two fighters are seen side by side, and how far behind the front one the other is seen over his head and hat.</summary>
    (float Width, float Depth) Room(in CrowdMember front, in CrowdMember back, float farAway, bool swings)
    {
        var leaps = HighLightCamera.Shows(front.Body);
        // A giant's blows go over the heads of those before him.
        var (more, over) = swings && front.Body.Side != back.Body.Side && !back.Body.IsGiant || leaps || HighLightCamera.Shows(back.Body) ? (Swinging, SwingingOver) : (0, 0);
        var bearable = front.Body.IsGiant ? Math.Min(front.Size, back.Size) * HiddenByGiant : back.Body.IsGiant ? front.Size * front.Crown * BeforeGiants
            : more > 0 || MarchMode.IsMarching && !App.Television ? 0 : front.Size * front.Crown * (IsRound || FacesGiant ? HiddenRound : Hidden);
        var covered = front.Size * (front.Crown + (leaps ? Leap : 0)) - bearable;
        var beside = isClose ? Closely : IsRound && App.Television ? Round : IsRound || FacesGiant ? Math.Min(Round, Beside) : BesideOnMarch > 0 && MarchMode.IsMarching ? BesideOnMarch : Beside;
        return (beside * (front.Size + back.Size) / 2 / CharacterRenderer.FightSize + more, covered * (farAway - eye.Y) / Place.Position.Y + over);
    }

    /// <returns>The way by which the one behind has to leave the other, or nothing if he is seen.</returns>
    Vector2? Overlap(ref CrowdMember front, ref CrowdMember back, Vector2 way, float width, float depth)
    {
        if (MathF.Abs(way.X) >= width || way.Y >= depth)
            return null;
        // The way and its direction are chosen from their places. From where others have pushed them, they would get stuck in front of one
        // another, or past each other's places, to which both want to return. Heads swing past each other, so the feet tell who is on which side.
        var home = Way(front.Home, back.Home);
        var isAcross = width - MathF.Abs(home.X) <= (depth - home.Y) * Sideways;
        return isAcross ? new((Way(front.At, back.At).X + home.X < 0 ? -width : width) - way.X, 0) : new(0, depth - way.Y);
    }

    /// <returns>
    /// The way by which the one behind has to leave the other until there is air between their heads in the picture, or nothing if there is enough. Who is
    /// seen just over another's hat would still seem to stand in one crowd with him.
    /// </returns>
    Vector2? Crowding(in CrowdMember front, in CrowdMember back, Vector2 way)
    {
        const float noticed = .02f, usual = .34f;
        var apart = isClose ? .9f : App.Television ? MarchMode.Court ? 1 : 1.2f : 1.75f;
        if (!leavesAir || front.Body.IsGiant || back.Body.IsGiant)
            return null;
        var (away, above) = (back.Home.Y - eye.Y, Place.Position.Y);
        var rise = above / MathF.Sqrt(away * away + above * above); // How far up in the picture somebody is seen for each step back.
        var seen = way with { Y = way.Y * rise };
        var missing = apart * (front.Size + back.Size) / 2 + Math.Max(0, front.Body.HalfWidth - usual) + Math.Max(0, back.Body.HalfWidth - usual) - seen.Length;
        return missing > noticed ? seen.Normalized * missing * new Vector2(1, 1 / rise) : null;
    }

    /// <summary>Giants hardly give way, and newcomers do so alone.</summary>
    static float ShareOfFront(CharacterRenderer front, CharacterRenderer back)
    {
        var (weightOfFront, weightOfBack) = (Weight(front, front.Stature * front.Growth), Weight(back, back.Stature * back.Growth));
        return front.HasRoom == back.HasRoom ? weightOfBack / (weightOfFront + weightOfBack) : front.HasRoom ? 0 : 1;
    }

    /// <summary>The way from one fighter to another behind him, from side to side as the viewer sees it past the first.</summary>
    Vector2 Way(Vector2 front, Vector2 back)
    {
        var way = back - front;
        return way with { X = way.X - way.Y * (back.X - eye.X) / (back.Y - eye.Y) };
    }

    /// <summary>Those who wait on the next court give way to who marches there.</summary>
    static float Weight(CharacterRenderer body, float size) =>
        size * size * (HighLightCamera.Shows(body) ? StageWeight : MarchMode.IsMarching && !body.IsOurs ? WaitingWeight : 1);
}
