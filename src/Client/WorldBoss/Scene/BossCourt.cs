namespace Game;

/// <summary>
/// Shows everybody before the world boss whole and at a place of his own, however the view swings. All places count from the point at which the view looks,
/// from side to side and in depth.
/// </summary>
public class BossCourt : Formation
{
    /// <summary>Where he, the own heroes from left to right, and those of other players are shown.</summary>
    public Vector2 Boss;
    public List<Vector2> Heroes = [], Guests = [];

    /// <summary>Where the last own hero falls, before the boss's feet and beyond his weapon, with free ground all round.</summary>
    public Vector2 LastStand;

    /// <summary>Where the guests fight while the own team rests.</summary>
    public List<Vector2> Closer = [];

    /// <summary>How far guests on the side of the boss's weapon come forward when the view is near to the last own heroes, or it would cover them.</summary>
    const float BeforeWeapon = 2;

    /// <summary>Who has each place, until he is gone.</summary>
    CharacterRenderer?[] heroes = [], guests = [];

    /// <summary>How many of the own heroes fight.</summary>
    internal int HeroesLeft => heroes.Count(static hero => hero != null);

    GameModeWorldBossCamera? view;
    Camera camera = null!;
    readonly BossRaid raid = new();

    /// <summary>The pace below which somebody rests.</summary>
    const float Resting = .1f;

    /// <summary>Whether somebody is a hero of another player.</summary>
    internal static bool IsGuest(CharacterRenderer body) => body.characterState.union == CharacterUnion.Union_4;

    protected override void OnCreated() => (view, camera) = (Object.Get<GameModeWorldBossCamera>(), Object.Get<Camera>()!);

    /// <summary>The terrace is free far beyond its paving, where other players' heroes stand.</summary>
    internal override bool IsOnFreeGround => true;

    Vector2 Middle => Crowd.OnGround(WorldBossRoadLine.Ins.CameraTarget.Position);

    /// <summary>
    /// Shows an own team at its places from the very frame in which it comes. On their ways there from their spots the heroes would get stuck in one another.
    /// </summary>
    internal void Admit(List<Character> team)
    {
        foreach (var hero in team)
            Take(Heroes, heroes, hero.characterRenderer, Crowd.OnGround(hero.transform.Position) - Middle);
        foreach (var hero in team)
            if (Array.IndexOf(heroes, hero.characterRenderer) is var place and >= 0)
                hero.characterRenderer.Aside = Crowd.InWorld(Middle + InRow(place) - Crowd.OnGround(hero.transform.Position));
    }

    internal override void Arrange(Span<CrowdMember> all)
    {
        var middle = Middle;
        Leave(ref heroes, Heroes.Count, all);
        var teamRests = GameModeFakeWorldBoss.Ins?.MinePlayer is { Rests: true } && !GameManager.ins.IsEnding;
        var guestPlaces = teamRests ? Closer : Guests;
        Leave(ref guests, guestPlaces.Count, all);
        var (boss, servant) = (-1, -1);
        for (var i = 0; i < all.Length; i++)
        {
            ref var member = ref all[i];
            if (member.Body.characterState.union != GameModeFakeWorldBoss.BossSide)
            {
                var isGuest = IsGuest(member.Body);
                var (places, takers) = isGuest ? (guestPlaces, guests) : (Heroes, heroes);
                if (Take(places, takers, member.Body, member.Spot - middle) is var place and >= 0)
                    member.Home = (isGuest ? Enter(member, middle, places[place]) : middle + InRow(place)) + Step(isGuest ? place + heroes.Length : place);
                else if (isGuest)
                    member.Home = StayOutside(member, middle);
                if (isGuest && !HighLightCamera.Shows(member.Body))
                    member.Body.Growth = GrowthAt(member.At.Y - middle.Y);
            }
            else if (member.Body.Object.Get<FakeWorldBoss>())
            {
                member.Home = middle + Boss;
                boss = i;
            }
            else if (member.Body.characterControl.agent.Velocity.Length < Resting)
                servant = i;
        }
        if (servant >= 0)
            MakeRoomFor(ref all[servant], all, middle);
        if (boss < 0)
            return;
        if (teamRests)
            raid.Lead(all, all[boss].Home);
        if (HighLightCamera.Leader is var leader && !leader)
            return;
        if (App.Television)
            StepInside(all, leader.characterRenderer);
        else
            StepForward(all, leader.characterRenderer);
    }

    /// <summary>Sends a servant of the boss to the middle, and the heroes beside him a step aside. Pushed away by him, they would lean on others.</summary>
    static void MakeRoomFor(ref CrowdMember servant, Span<CrowdMember> all, Vector2 middle)
    {
        const float beside = 2, deep = 2.5f;
        servant.Home.X = middle.X;
        foreach (ref var other in all)
            if (other.Body.IsOurs && other.Home - servant.Home is var way && MathF.Abs(way.X) < beside && MathF.Abs(way.Y) < deep)
                other.Home.X = middle.X + MathF.CopySign(beside, way.X);
    }

    /// <summary>The way on the ground to where the last own hero falls.</summary>
    internal Vector3 ToLastStand(Vector3 from)
    {
        var right = Place.Right;
        return (WorldBossRoadLine.Ins.CameraTarget.Position + right * LastStand.X + Vector3.Cross(right, Vector3.Up) * LastStand.Y - from) with { Y = 0 };
    }

    /// <summary>Lets a whole side of the team come so far from the picture's edge that one sees all the light round the one of them who has the stage.</summary>
    void StepInside(Span<CrowdMember> all, CharacterRenderer leader)
    {
        const float light = 2.25f;
        if (CrowdMember.IndexOf(all, leader) is not (>= 0 and var place) || !leader.IsOurs)
            return;
        var middle = Middle.X;
        var (isRight, over) = (all[place].Home.X > middle, camera.Excess(Crowd.InWorld(all[place].Home), light));
        foreach (ref var member in all)
            if (member.Body.IsOurs && member.Home.X > middle == isRight)
                member.Home.X -= over;
    }

    /// <summary>
    /// Lets who has the stage step forward between those who stand before him on both sides. A high picture has no room to push them aside.
    /// </summary>
    static void StepForward(Span<CrowdMember> all, CharacterRenderer leader)
    {
        const float beside = 2.2f, behind = 3.2f, before = .3f;
        foreach (ref var member in all)
        {
            if (member.Body != leader)
                continue;
            var (left, right) = (0f, 0f);
            foreach (var other in all)
                if (other.Home - member.Home is var way && MathF.Abs(way.X) < beside && way.Y is < 0 and > -behind)
                    (left, right) = way.X < 0 ? (Math.Min(left, way.Y), right) : (left, Math.Min(right, way.Y));
            if (left < 0 && right < 0)
                member.Home.Y += Math.Min(left, right) - before;
            else
                MakeRoomBehind(all, member);
        }
    }

    /// <summary>Sends heroes back over whom the caster rises from the front row, so that their faces are seen beside his.</summary>
    static void MakeRoomBehind(Span<CrowdMember> all, in CrowdMember leader)
    {
        const float beside = 2.2f, back = 2;
        foreach (ref var other in all)
            if (other.Body != leader.Body && other.Body.IsOurs && other.Home.Y > leader.Home.Y && MathF.Abs(other.Home.X - leader.Home.X) < beside)
                other.Home.Y += back;
    }

    /// <summary>
    /// Where the one who has this place stands. When somebody has fallen, the others share out the places evenly to both sides, so that the picture stays
    /// full. Between two places they might stand before the boss's legs.
    /// </summary>
    Vector2 InRow(int place)
    {
        const float nearer = 3; // Or the view that has come to the last ones would have them behind the controls.
        var before = heroes.Take(place).Count(static hero => hero != null);
        var spot = Heroes[(int)((before + .5f) * Heroes.Count / HeroesLeft)];
        return view ? spot with { Y = spot.Y + nearer * view.Nearness } : spot;
    }

    /// <summary>How much larger guests are shown the farther back they stand, where they would be tiny. The near view of a wide picture needs more of it.</summary>
    static float GrowthAt(float depth)
    {
        var (growth, least, most) = App.Television ? (.02f, 1, 1.2f) : (.03f, 1.14f, 1.3f);
        return Math.Clamp(1 + growth * depth, least, most);
    }

    /// <summary>
    /// The way of a guest to his place. Who joins the fight is there at once, or heroes would stand in his way, and who has fought outside comes from that
    /// side.
    /// </summary>
    Vector2 Enter(in CrowdMember guest, Vector2 middle, Vector2 place)
    {
        const float near = 1;
        var (body, isRight) = (guest.Body, place.X > 0);
        if (view)
            place = new(place.X * view.Width + view.Aside, place.Y - (isRight ? 0 : BeforeWeapon * view.Nearness));
        place += middle;
        if (!body.HasRoom)
            Put(guest, place);
        else if (body.StaysOutside && guest.At.X > middle.X != isRight)
            Put(guest, guest.At with { X = 2 * middle.X - guest.At.X });
        else if ((place - guest.At).Length < near)
            body.StaysOutside = false;
        return place;
    }

    /// <summary>Where a guest fights for whom the picture has no room until another one falls: beside it, wherever the view goes.</summary>
    Vector2 StayOutside(in CrowdMember guest, Vector2 middle)
    {
        var far = App.Television ? 17 : 9;
        var place = guest.Spot with { X = middle.X + MathF.CopySign(far, guest.Spot.X - middle.X) };
        guest.Body.StaysOutside = true;
        if (!guest.Body.HasRoom)
            Put(guest, place);
        return place;
    }

    /// <summary>Shows somebody at a place from now on, without his way there.</summary>
    void Put(in CrowdMember member, Vector2 place)
    {
        var (way, aside) = (place - member.At, Place.Right);
        member.Body.Aside += aside * way.X + Vector3.Cross(aside, Vector3.Up) * way.Y;
    }

    static void Leave(ref CharacterRenderer?[] takers, int places, Span<CrowdMember> all)
    {
        if (takers.Length != places)
            Array.Resize(ref takers, places);
        for (var i = 0; i < takers.Length; i++)
        {
            var stays = false;
            foreach (var member in all)
                stays |= ReferenceEquals(member.Body, takers[i]);
            if (!stays)
                takers[i] = null;
        }
    }

    /// <summary>Returns the fighter's place, which is the free one nearest to his spot if he has none yet, or -1 when all are taken.</summary>
    static int Take(List<Vector2> places, CharacterRenderer?[] takers, CharacterRenderer body, Vector2 spot)
    {
        var best = Array.IndexOf(takers, body);
        if (best >= 0)
            return best;
        for (var i = 0; i < takers.Length; i++)
            if (takers[i] == null && (best < 0 || (places[i] - spot).LengthSquared < (places[best] - spot).LengthSquared))
                best = i;
        if (best >= 0)
            takers[best] = body;
        return best;
    }

    /// <summary>All press in on the boss and fall back, each in his own time.</summary>
    static Vector2 Step(int place)
    {
        const float seconds = 9, aside = .05f, ahead = .15f;
        var (sin, cos) = MathF.SinCos(((float)(Time.Now / seconds % 1) + place * .38f) * MathF.Tau);
        return new(aside * cos, ahead * sin);
    }
}
