using System.Runtime.InteropServices;

namespace Game;

/// <summary>
/// Shows every fighter at a place of his own, to which he glides wherever the rules let him run. The <see cref="Formation"/> gives the places, and they leave room
/// for all. Distances and areas of the fight are measured from the spots. It stands after all that moves the camera, on the same object.
/// </summary>
public class Crowd : Component
{
    /// <summary>How fast a fighter glides, and a boss who leaps to where he comes down.</summary>
    const float Fastest = 8, FastestBoss = 24;

    /// <summary>The pace below which somebody stands.</summary>
    const float Standing = .1f;

    /// <summary>How far behind his spot a giant is shown for each size by which he is larger than others, so that the small stand before him.</summary>
    const float GiantsBack = 1.2f;

    /// <summary>How far from the court to each side and behind it nothing stands in which a fighter would be seen.</summary>
    static Vector2 FreeGround => App.Television ? new(1.7f, .3f) : new(.7f, .3f);

    /// <summary>The share of the way to his place that a fighter goes in a second.</summary>
    public float Returning = 4;

    /// <summary>The same for winners, who come together.</summary>
    const float Gathering = 6;

    readonly List<CrowdMember> members = [];
    readonly StagePlaces stagePlaces;
    readonly Dashes dashes;
    readonly Sidesteps sidesteps;
    Camera camera = null!;
    Formation? formation;
    Field? land;

    /// <summary>The directions on the ground from side to side and in depth, as the viewer sees them, and his place.</summary>
    Vector3 right, ahead;
    Vector2 eye;

    public Crowd() => (stagePlaces, dashes, sidesteps) = (new(this), new(this), new(this));

    protected override void OnCreated() => camera = Object.Get<Camera>()!;

    protected override void OnStarted() => (formation, land) = (Object.Get<Formation>(), Scenes.Find<Field>());

    /// <summary>Whether a great demon is among them, round whom each has a place in the arc.</summary>
    internal bool IsRound { get; private set; }

    /// <summary>Whether two teams stand opposite each other.</summary>
    internal bool TeamsMeet => formation && formation!.TeamsMeet;

    /// <summary>The middle of the free ground between two sides, or nothing while there is none.</summary>
    internal Vector3? Lane => formation ? formation!.Lane : null;

    /// <summary>Where somebody passes the comrades who stand before him in his rank, or nothing if he has a free way to the middle.</summary>
    internal Vector3? AisleFor(CharacterRenderer body)
    {
        const float rank = 1;
        var all = CollectionsMarshal.AsSpan(members);
        if (!formation || formation!.Aisle is not { } aisle || CrowdMember.IndexOf(all, body) is var index && index < 0)
            return null;
        var home = all[index].Home;
        foreach (var other in all)
            if (other.Body.IsOurs == body.IsOurs && MathF.Abs(other.Home.Y - home.Y) < rank && (body.IsOurs ? other.Home.X > home.X : other.Home.X < home.X))
                return aisle;
        return null;
    }

    /// <summary>Whether nobody is to stand behind the controls at the picture's sides. A high picture has its controls above and below.</summary>
    internal bool ClearsSides => App.Television && HasPlaces;

    bool HasPlaces => formation && formation!.Active;

    /// <summary>Where somebody stands, or will as soon as he has made room for a great skill.</summary>
    internal Vector3 PlaceOf(CharacterRenderer body) => stagePlaces.Of(body) ?? body.Standing;

    /// <summary>The way that somebody still has to his place among the others.</summary>
    internal Vector3 WayToPlace(CharacterRenderer body) =>
        CrowdMember.IndexOf(CollectionsMarshal.AsSpan(members), body) is >= 0 and var place ? InWorld(members[place].Home - members[place].At) : default;

    /// <summary>Shows all at their places again, however they have dashed or made room for a great skill.</summary>
    internal void ShowPlaces()
    {
        dashes.Undo();
        sidesteps.Undo();
        stagePlaces.Clear();
    }

    /// <inheritdoc cref="Dashes.Start"/>
    internal bool Dash(Exchange blow, float seconds) => dashes.Start(blow, seconds);

    protected override void OnLateFrame()
    {
        if (!camera.Active || Time.Delta <= 0 || !GameManager.ins || !GameManager.ins.IsShow || Place.Forward.Y > -.1f)
            return;
        var real = Math.Min(Time.RealDelta, 1f / 30);
        dashes.Undo();
        sidesteps.Undo();
        Arrange();
        if (members.Exists(static member => !member.Body.HasRoom))
            Admit();
        foreach (var member in members)
            Glide(member, HighLightCamera.OnStage || GameManager.ins.IsEnding ? real : Time.Delta); // All go to their places while time is slow.
        if (GameManager.ins.IsEnding)
            dashes.End();
        else
        {
            dashes.Take(real);
            if (HasPlaces)
                sidesteps.Take(members, camera, real);
        }
        foreach (var member in members)
        {
            StayLow(member.Body, Time.RealDelta);
            StayInSight(member);
            Facing.Turn(member.Body);
        }
    }

    /// <summary>Gives everybody his place.</summary>
    void Arrange()
    {
        right = Place.Right;
        ahead = Vector3.Cross(right, Vector3.Up);
        eye = OnGround(Place.Position);
        FindMembers();
        var all = CollectionsMarshal.AsSpan(members);
        IsRound = formation && formation!.Arc.X > 0 && members.Exists(static member => member.Body.Object.Get<BossGestures>());
        if (HasPlaces)
            formation!.Arrange(all);
        if (FightFraming.ShowsWinners)
            GatherWinners(all);
        else if (HasPlaces)
        {
            stagePlaces.Take(all, camera);
        }
    }

    void FindMembers()
    {
        members.Clear();
        foreach (var fighter in CharacterManager.Fighters)
            Add(fighter.characterRenderer);
        if (FightFraming.ShowsWinners)
            return;
        // Who has just woken joins the others a frame later. Without him, those behind would step into his place.
        foreach (var enemy in Enemy.enemies)
            if (enemy.Object.Active && CrowdMember.IndexOf(CollectionsMarshal.AsSpan(members), enemy.characterRenderer) < 0)
                Add(enemy.characterRenderer);

        void Add(CharacterRenderer body)
        {
            if (!body.MainRenderer)
                return;
            var spot = body.transform.Position;
            var member = new CrowdMember(body, OnGround(spot), OnGround(spot + body.Aside));
            member.Home.Y += GiantsBack * Math.Max(0, body.Stature / CharacterRenderer.FightSize - 1);
            members.Add(member);
        }
    }

    void GatherWinners(Span<CrowdMember> all)
    {
        const float face = .9f;
        if (all.IsEmpty)
            return; // The last of them has just left.
        var giant = FightFraming.GiantBehind;
        if (CrowdMember.IndexOf(all, FightFraming.Victor) is var first and > 0)
            (all[0], all[first]) = (all[first], all[0]);
        VictoryLine.Form(all, eye, giant ? face * giant!.Size : 0);
        GoToCourt(all); // They would stand in the gate or under the eaves behind it.
        if (giant)
            VictoryLine.LeaveGiant(all, OnGround(giant!.Bed) - new Vector2(0, giant.Depth / 2), eye);
    }

    /// <summary>
    /// Shows newcomers at their places at once. When winners are shown, the view has framed them where they stood until now. It is set anew, and
    /// from where it looks then, their places are a little different.
    /// </summary>
    void Admit()
    {
        TakePlaces();
        var isNew = members.TrueForAll(static member => !member.Body.HasRoom);
        if (isNew && FightFraming.ShowsWinners)
        {
            FightFraming.FrameAnew();
            Arrange();
            TakePlaces();
            FightFraming.FrameAnew();
            foreach (var member in members)
                member.Body.characterState.animator.Advance(0); // Their heads would still turn from the last blow to the viewer.
        }
        foreach (var member in members)
            member.Body.HasRoom = true;

        void TakePlaces()
        {
            foreach (ref var member in CollectionsMarshal.AsSpan(members))
                if (!member.Body.HasRoom)
                {
                    member.Body.Aside = InWorld(member.Home - member.Spot);
                    member.Body.LastSpot = member.Body.transform.Position;
                    member.At = member.Home;
                }
        }
    }

    /// <summary>Brings somebody nearer to his place. Steps and leaps from spot to spot don't carry him.</summary>
    void Glide(in CrowdMember member, float seconds)
    {
        var body = member.Body;
        var steps = (body.transform.Position - body.LastSpot) with { Y = 0 };
        body.LastSpot = body.transform.Position;
        var isStaged = !GameManager.ins.IsEnding && stagePlaces.Of(body) is { };
        body.Aside -= steps;
        var way = Rests(body) ? default : InWorld(member.Home - member.At);
        var fastest = body.Object.Get<BossGestures>() is { IsAway: true } ? FastestBoss : Fastest;
        var pace = isStaged ? way * stagePlaces.Pace
            : Maths.MoveTowards(Vector3.Zero, way * (FightFraming.ShowsWinners ? Gathering : Returning), fastest);
        var shove = body.TakeShove(seconds);
        if (IsRound) // Only great demons drive anybody from his place, and nobody out of sight.
        {
            var aside = Vector3.Dot(shove, right);
            var (left, free) = RoomBeside(body, InWorld(member.At));
            pace += shove + right * (Math.Clamp(aside, -Math.Max(left, 0) / seconds, Math.Max(free, 0) / seconds) - aside);
        }
        body.Aside += pace * seconds;
        body.Leap(pace, seconds);
    }

    /// <summary>Whether he stays where he is. After a fight all do until they go on, only those who cheer are seen whole.</summary>
    static bool Rests(CharacterRenderer body) => !FightFraming.ShowsWinners && (GameManager.ins.IsEnding
        || GameManager.ins.NotInBattle && Time.Now >= body.RejoicesUntil && body.characterControl.agent.Velocity.Length < Standing);

    /// <summary>
    /// Only who strikes or is struck in the blow that all watch leaps, and not far, so that one sees at every moment where each stands. Others hop. A great
    /// skill hurls its victims higher, so that no comrade hides them. Who has the stage leaps less, because he has grown and would rise behind the controls
    /// above. Between two teams nobody rises there, however a blow throws him up.
    /// </summary>
    void StayLow(CharacterRenderer body, float seconds)
    {
        const float lag = .08f, onStage = .35f, highest = .28f, hop = .1f, falling = 5, edge = .97f;
        if (body.MainRenderer is not Figure figure || body.IsGiant)
            return;
        var isOnStage = HighLightCamera.Shows(body);
        figure.Leaping = Maths.Blend(figure.Leaping, isOnStage ? onStage : 1, 1 - MathF.Exp(-seconds / lag));
        var isEnding = GameManager.ins.IsEnding; // Who rejoices has the whole picture.
        var room = isEnding || TeamsMeet
            ? camera.HeightBelow(isEnding ? edge : HUDSpace.TextCeiling, body.Standing) / (body.Stature * body.Growth) - body.Crown : float.PositiveInfinity;
        if (body.characterHealth.isAlive && !isEnding && LeadingBlow.Applies && !HighLightCamera.Hurls(body))
            room = isOnStage || LeadingBlow.Shows(body) || Time.Now < body.RejoicesUntil
                ? Math.Min(room, highest) : Math.Max(hop, Math.Min(figure.Headroom, highest) - falling * seconds);
        figure.Headroom = room;
    }

    /// <summary>
    /// Neither a blow nor his own swing carries anybody behind a control or over the picture's edge. Who strikes or steps about at his place among others comes before
    /// nobody's face.
    /// </summary>
    void StayInSight(in CrowdMember member)
    {
        const float face = .95f, high = .8f;
        var body = member.Body;
        if (body.MainRenderer is not Figure figure || body.IsGiant)
            return;
        var (left, free) = RoomBeside(body, figure.Place.Position);
        if (!body.IsSeenApart)
            foreach (var other in members)
            {
                var way = other.At - member.At;
                var size = (other.Size + member.Size) / 2;
                if (ReferenceEquals(other.Body, body) || other.Body.IsGiant || other.Body.IsSeenApart || MathF.Abs(Vector3.Dot(InWorld(way), Place.Up)) > high * size)
                    continue;
                var room = (MathF.Abs(way.X) - face * size) / 2;
                (left, free) = way.X > 0 ? (left, Math.Min(free, room)) : (Math.Min(left, room), free);
            }
        figure.Leeway = new Vector2(Math.Max(left, 0), Math.Max(free, 0)) / (body.Stature * body.Growth);
    }

    /// <summary>The nearest spot beside a place on which somebody is seen whole in the present picture.</summary>
    internal Vector2 InSight(Vector2 place, CharacterRenderer body)
    {
        var (left, free) = RoomBeside(body, InWorld(place));
        return place with { X = place.X - Math.Min(left, 0) + Math.Min(free, 0) };
    }

    /// <summary>How far somebody may go from a place to the left and to the right and is still seen whole.</summary>
    internal (float Left, float Right) RoomBeside(CharacterRenderer body, Vector3 place)
    {
        var size = body.Stature * body.Growth;
        return FightFraming.Beside(camera, place, Math.Max(body.HalfWidth * size, HalfHead(body)), size);
    }

    /// <summary>Half the width of his head with its hair.</summary>
    internal static float HalfHead(CharacterRenderer body) => .45f * body.Stature * body.Growth;

    /// <summary>Moves the places of all together onto the court, so that they keep their order.</summary>
    void GoToCourt(Span<CrowdMember> all)
    {
        var (least, most) = (Vector2.Zero, Vector2.Zero);
        foreach (var member in all)
        {
            var way = OnFreeGround(member.Body, member.Home) - member.Home;
            least = new(Math.Min(least.X, way.X), Math.Min(least.Y, way.Y));
            most = new(Math.Max(most.X, way.X), Math.Max(most.Y, way.Y));
        }
        foreach (ref var member in all)
            member.Home += least + most;
    }

    /// <summary>The nearest place on which somebody is seen free of the scenery. Giants tower over all.</summary>
    internal Vector2 OnFreeGround(CharacterRenderer body, Vector2 place)
    {
        const float noticed = .01f;
        if (!land || body.IsGiant)
            return place;
        var at = InWorld(place);
        var free = OnGround(land!.ToCourt(at, at, FreeGround));
        return (free - place).LengthSquared > noticed * noticed ? free : place;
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
            member.Home.X = eye.X + (member.Home.X - eye.X) * Away(member.Home) / Away(middle);

        float Away(Vector2 place) => Vector3.Dot(InWorld(place) - Place.Position, Place.Forward);
    }

    /// <summary>Where on the ground something is, from side to side and in depth.</summary>
    internal Vector2 OnGround(Vector3 at) => new(Vector3.Dot(at, right), Vector3.Dot(at, ahead));

    internal Vector3 InWorld(Vector2 way) => right * way.X + ahead * way.Y;

    /// <summary>How much more room than others somebody needs to each side, to be seen whole with all that he wears, for a stature of 1.</summary>
    internal static float Wider(CharacterRenderer body)
    {
        const float usual = .34f;
        return body.IsGiant ? 0 : Math.Max(0, body.HalfWidth - usual);
    }
}
