using System.Runtime.InteropServices;

namespace Game;

/// <summary>
/// Gives everybody in a <see cref="Crowd"/> a place where he is seen whole beside the caster of a great skill, who grows. They are chosen once, when he gets
/// the stage, and again when the view has turned. All go there at once, whatever they do, and stay until his light has gone.
/// </summary>
sealed class StagePlaces(Crowd crowd)
{
    /// <summary>What a whole fighter who is covered, or lies out of the free part of the picture, counts, and a head.</summary>
    const float Whole = 1.5f, Face = 2, Outside = 4;

    /// <summary>How many times more it counts when the caster himself is covered.</summary>
    const float Leading = 2.5f;

    /// <summary>The same when the caster covers a giant, who can't make room himself.</summary>
    const float Giants = 10;

    /// <summary>What a way of 1 counts, for the caster and for others, and who changes to the caster's other side.</summary>
    const float CastersWay = .05f, Way = .07f, Crossing = .5f;

    /// <summary>The same for each of two teams. Aside they make room within their rank, and the ranks stay apart.</summary>
    static readonly Vector2 wayFromRanks = App.Television ? new(.15f, .15f) : new(.12f, .4f);

    /// <summary>What it counts for the caster to be seen small, and to have no room for his skill's name.</summary>
    const float Small = 3, Unnamed = 1;

    /// <summary>What it counts for each length by which one of two teams stands among the other.</summary>
    const float Mixed = 1;

    /// <summary>
    /// What it counts for him to stand aside from the middle, by the square of the share of the free part's breadth. A narrow picture would cut his
    /// lights.
    /// </summary>
    static readonly float aside = App.Television ? 18 : 25;

    /// <summary>The picture's free air to each side of a fighter of size 1.</summary>
    const float Air = .2f;

    /// <summary>The share of the picture's height that a caster with much room fills.</summary>
    static readonly float large = App.Television ? HighLightCamera.Tallest : .2f;

    /// <summary>The room that the skill's name takes before the caster's feet, in heights of the picture.</summary>
    static readonly Vector2 name = App.Television ? new(.31f, .11f) : new(.19f, .073f);

    /// <summary>The ways that are tried, from side to side and in depth. The caster has fewer, and most of them lead to the front.</summary>
    static readonly Vector2[] ways =
        [default, .. from column in Enumerable.Range(-4, 9) from row in Enumerable.Range(-2, 5) where column != 0 || row != 0 select new Vector2(column * .75f, row)];
    static readonly Vector2[] castersWays =
        [default, .. from column in Enumerable.Range(-3, 7) from row in Enumerable.Range(-3, 5) where column != 0 || row != 0 select new Vector2(column * 1.4f, row * 1.2f)];

    /// <summary>The real seconds in which all are at their places, and the share of the way there that is left after one is e to minus the pace.</summary>
    const float Going = .25f, Swiftly = 22, Returning = 8;

    /// <summary>How far the view may turn before other places are chosen: the cosine of 10 degrees.</summary>
    const float Turned = .985f;

    readonly List<Given> places = [];
    readonly List<Choice> choices = [];
    CharacterRenderer? leader;
    Vector3 view;
    double since;

    /// <summary>Somebody's place, and where his own steps have carried him. He is seen at his place all the same.</summary>
    sealed class Given(CharacterRenderer body, Vector3 place, Vector3 carried)
    {
        public readonly CharacterRenderer Body = body;
        public readonly Vector3 Place = place;
        public Vector3 Carried = carried;
    }

    /// <summary>The share of the way to their places that all go in a real second.</summary>
    public float Pace => Time.RealNow < since + Going ? Swiftly : Returning;

    /// <summary>Where the picture shows somebody at each place that he could take.</summary>
    sealed class Choice
    {
        public readonly Option[] Options = new Option[ways.Length * 2];
        public int Count, Taken;
        public bool IsFirm;

        /// <summary>1 or -1 if two teams meet, or else 0.</summary>
        public int Side;

        public ref readonly Option Now => ref Options[Taken];
    }

    /// <param name="Cost">What the place counts by itself, without the others.</param>
    /// <param name="Dragon">Where the head of his dragon looks out beside him, if he has one.</param>
    readonly record struct Option(Vector2 Place, float Cost, float Depth, Rect Whole, Rect Head, Rect Name, Rect Dragon = default);

    /// <summary>On which side of him, as the viewer sees it, room has been left for the head of his dragon.</summary>
    public int DragonsSide { get; private set; }

    /// <summary>The place of the one who has the stage.</summary>
    public Vector3? Leaders => leader ? Of(leader!) : null;

    /// <summary>The place of one of them, if all have been given places.</summary>
    public Vector3? Of(CharacterRenderer one) => GivenTo(one)?.Place;

    Given? GivenTo(CharacterRenderer one)
    {
        foreach (var given in places)
            if (ReferenceEquals(given.Body, one))
                return given;
        return null;
    }

    /// <summary>How far somebody's own steps have carried him since the last frame.</summary>
    public Vector3 TakeSteps(in CrowdMember member)
    {
        if (GivenTo(member.Body) is not { } given)
            return default;
        // The caster leaps far to his victims, and swings of others are seen.
        var now = Carries(member);
        var way = now - given.Carried;
        given.Carried = now;
        return way with { Y = 0 };
    }

    Vector3 Carries(in CrowdMember member) =>
        member.Body.transform.Position + (ReferenceEquals(member.Body, leader) ? crowd.InWorld(member.Lunge) : default);

    /// <summary>Sends all to these places while somebody has the stage.</summary>
    public void Take(Span<CrowdMember> all, Camera camera)
    {
        var now = HighLightCamera.OnStage is var caster && caster ? caster.characterRenderer : null;
        var isNew = !ReferenceEquals(now, leader);
        if (isNew || now && HighLightCamera.Leader && (Vector3.Dot(view, camera.Place.Forward) < Turned || HasNewcomer(all)))
        {
            (leader, view) = (now, camera.Place.Forward);
            if (isNew)
                since = Time.RealNow;
            places.Clear();
            if (now && CrowdMember.IndexOf(all, now!) >= 0)
            {
                // The view may still be on its way, and the picture that it leaves would have room elsewhere.
                var position = camera.Place.Position;
                camera.Place.Position = FightFraming.Resting ?? position;
                Choose(all, camera);
                camera.Place.Position = position;
            }
        }
        foreach (ref var member in all)
            if (Of(member.Body) is { } place)
                member.Home = crowd.OnGround(place);
    }

    bool HasNewcomer(Span<CrowdMember> all)
    {
        foreach (var member in all)
            if (places.Count > 0 && GivenTo(member.Body) is null)
                return true;
        return false;
    }

    /// <summary>Tries each place for the caster, and lets the others make room for him there.</summary>
    void Choose(Span<CrowdMember> all, Camera camera)
    {
        const int rounds = 3;
        while (choices.Count < all.Length)
            choices.Add(new());
        var them = CollectionsMarshal.AsSpan(choices)[..all.Length];
        var casters = CrowdMember.IndexOf(all, leader!);
        for (var i = 0; i < all.Length; i++)
            Find(them[i], all[i], camera);
        var (best, least) = (new int[all.Length], float.PositiveInfinity);
        for (var stage = 0; stage < them[casters].Count; stage++)
        {
            if (them[casters].Options[stage].Cost >= least)
                continue;
            foreach (var one in them)
                one.Taken = 0;
            them[casters].Taken = stage;
            for (var round = 0; round < rounds; round++)
            {
                var moved = false;
                for (var i = 0; i < them.Length; i++)
                    if (i != casters && !them[i].IsFirm)
                        moved |= Improve(them, i, casters);
                if (!moved)
                    break;
            }
            var cost = 0f;
            for (var i = 0; i < them.Length; i++)
                cost += Cost(them, i, them[i].Taken, casters, earlier: true, least);
            if (cost >= least)
                continue;
            least = cost;
            for (var i = 0; i < them.Length; i++)
                best[i] = them[i].Taken;
        }
        ref readonly var stands = ref them[casters].Options[best[casters]];
        DragonsSide = stands.Dragon.Width > 0 ? MathF.Sign(stands.Dragon.Center.X - stands.Whole.Center.X) : 0;
        for (var i = 0; i < them.Length; i++)
            places.Add(new(all[i].Body, crowd.InWorld(them[i].Options[best[i]].Place) with { Y = all[i].Body.transform.Position.Y }, Carries(all[i])));
    }

    /// <summary>Lets one take the best place among those of the others.</summary>
    static bool Improve(Span<Choice> them, int one, int casters)
    {
        var (best, least) = (them[one].Taken, Cost(them, one, them[one].Taken, casters, earlier: false, float.PositiveInfinity));
        for (var place = 0; place < them[one].Count; place++)
            if (them[one].Options[place].Cost < least && Cost(them, one, place, casters, earlier: false, least) is var cost && cost < least)
                (best, least) = (place, cost);
        if (best == them[one].Taken)
            return false;
        them[one].Taken = best;
        return true;
    }

    /// <param name="earlier">Whether only those before him count, because each two are counted once.</param>
    static float Cost(Span<Choice> them, int one, int place, int casters, bool earlier, float most)
    {
        const float between = 1.2f;
        ref readonly var seen = ref them[one].Options[place];
        var cost = seen.Cost;
        if (one != casters && (them[one].Options[0].Place.X - them[casters].Options[0].Place.X) * (seen.Place.X - them[casters].Now.Place.X) < 0)
            cost += Crossing;
        for (var i = 0; i < (earlier ? one : them.Length) && cost < most; i++)
            if (i != one)
            {
                ref readonly var other = ref them[i].Now;
                var isOtherBehind = seen.Depth < other.Depth;
                var (front, behind) = isOtherBehind ? (one, i) : (i, one);
                cost += (isOtherBehind ? Covered(other, seen.Whole) : Covered(seen, other.Whole))
                    * (behind == casters ? Leading : front == casters && them[behind].IsFirm ? Giants : 1);
                if (them[i].Side * them[one].Side < 0 && i != casters && one != casters)
                    cost += Mixed * Math.Max(0, between - (App.Television ? other.Place.X - seen.Place.X : other.Place.Y - seen.Place.Y) * them[one].Side);
                cost += one == casters ? Covered(other, seen.Name) + Covered(other, seen.Dragon) : i == casters ? Covered(seen, other.Name) + Covered(seen, other.Dragon) : 0;
            }
        return cost;
    }

    static float Covered(in Option back, in Rect front) => front.Width > 0 && back.Whole.Overlaps(front)
        ? back.Whole.Common(front) / (back.Whole.Width * back.Whole.Height) * Whole + back.Head.Common(front) / Math.Min(back.Head.Width * back.Head.Height, front.Width * front.Height / 2) * Face : 0;

    void Find(Choice one, CrowdMember member, Camera camera)
    {
        const float giant = 1.1f, leap = .25f, usual = .34f;
        const float overBars = .05f; // Who doesn't leap may reach up to the controls.
        var body = member.Body;
        var isCaster = ReferenceEquals(body, leader);
        one.Count = 0;
        one.Side = !crowd.TeamsMeet ? 0 : body.IsOurs ? 1 : -1;
        one.IsFirm = body.Stature > CharacterRenderer.FightSize * giant || !body.HasRoom;
        if (isCaster)
            member.Size *= HighLightCamera.GrowthLeft(body);
        var from = one.IsFirm ? member.Home : crowd.InPicture(member.At, member);
        var free = FightFraming.FreePart;
        free = new((free.X - App.Width / 2f) / App.Height, free.Y / App.Height - .5f, free.Width / App.Height, free.Height / App.Height);
        // The view will come nearer to the caster's feet, and only what is near them now stays in the picture.
        var (kept, feet) = (1 - FightFraming.Closer, free.Y + name.Y);
        var ceiling = Maths.Blend(feet, HUDSpace.Ceiling - .5f + (isCaster ? 0 : overBars), kept);
        free = new(free.X * kept, Maths.Blend(feet, free.Y, kept), free.Width * kept, free.Height * kept);
        var (tall, halfWidth) = (member.Size * (member.Crown + (isCaster ? leap : 0)), member.Size * (Math.Max(body.HalfWidth, usual) + Air));
        var slope = 2 * MathF.Tan(camera.FieldOfView / 2 * Maths.ToRadians);
        foreach (var way in one.IsFirm ? ways.AsSpan(0, 1) : isCaster ? castersWays : ways)
        {
            var place = from + way;
            if (way != default && !crowd.IsOpen(place, member))
                continue;
            var seen = See(crowd.InWorld(place) with { Y = body.transform.Position.Y });
            var whole = seen.Whole;
            var outside = (whole.Width - Math.Max(0, Math.Min(whole.Right, free.Right) - Math.Max(whole.X, free.X))) / whole.Width + Math.Max(0, free.Y - whole.Y) / whole.Height;
            outside += Math.Max(0, whole.Top - ceiling) / whole.Height;
            var cost = outside * Outside + (isCaster ? way.Length * CastersWay : crowd.TeamsMeet ? (way * wayFromRanks).Length : way.Length * Way);
            var middle = (whole.Center.X - free.Center.X) / free.Width;
            if (isCaster)
                cost += middle * middle * aside + Math.Max(0, 1 - whole.Height / large) * Small
                    + Maths.Clamp01((free.Y - seen.Name.Y) / seen.Name.Height) * Unnamed;
            one.Options[one.Count++] = seen = seen with { Place = place, Cost = cost };
            if (isCaster && HighLightCamera.HasDragon)
            {
                // On either side, beside his own.
                const float unit = .57f, near = .45f, low = .9f, broad = .75f, high = .6f;
                var size = whole.Height * unit;
                var head = new Rect(whole.Center.X + near * size, whole.Y + low * size, broad * size, high * size);
                one.Options[one.Count - 1] = WithDragon(seen, head);
                one.Options[one.Count++] = WithDragon(seen, head with { X = 2 * whole.Center.X - head.Right });
            }
        }
        if (isCaster && one.Count > 1) // The sooner a good place is found, the fewer others have to be tried.
            one.Options.AsSpan(1, one.Count - 1).Sort(static (one, other) => one.Cost.CompareTo(other.Cost));

        Option WithDragon(in Option seen, Rect head) =>
            seen with { Dragon = head, Cost = seen.Cost + Math.Max(0, Math.Max(free.X - head.X, head.Right - free.Right)) / head.Width * Outside };

        Option See(Vector3 foot)
        {
            const float ring = .12f, head = .5f;
            var view = camera.Place;
            var (low, high) = (view.DirectionToLocal(foot - view.Position), view.DirectionToLocal(foot + new Vector3(0, tall) - view.Position));
            var (middle, half, top) = (low.X / (low.Z * slope), halfWidth / (high.Z * slope), high.Y / (high.Z * slope));
            var bottom = low.Y / (low.Z * slope);
            bottom -= ring * (top - bottom);
            return new(default, 0, low.Z, new(middle - half, bottom, 2 * half, top - bottom),
                new(middle - half, Maths.Blend(bottom, top, 1 - head), 2 * half, (top - bottom) * head), new(middle - name.X / 2, bottom - name.Y, name.X, name.Y));
        }
    }
}
