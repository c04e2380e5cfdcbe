namespace Game;

/// <summary>
/// Where all in a <see cref="Crowd"/> are shown while one of them has the stage. He steps onto the open ground between both sides, where he hides nobody, whoever
/// would then hide him or be hidden takes the place that he has left, or the nearest free one, and all others stay where they are.
/// </summary>
sealed class StagePlaces(Crowd crowd)
{
    /// <summary>
    /// Where the caster stands between the foremost of his side (0) and the foremost foe (1). In a wide picture he draws back from there to gather his strength, and
    /// in a high one his head rises over the ground behind him, where the foes stand. Before a wave his comrades leave him all of their ground.
    /// </summary>
    float Between(CharacterRenderer caster) => App.Television ? .57f : caster.IsOurs ? .42f : .47f;

    /// <summary>How far before his side he stands without foes, and before them at least.</summary>
    const float BeforeOwn = 1.2f, BeforeFoes = 1;

    /// <summary>How much nearer to the viewer he stands than the middle of all. A wide picture shows the farther ranks over his head.</summary>
    float Lower => !App.Television ? 0 : crowd.TeamsMeet ? 1.1f : .5f;

    /// <summary>The ways from him to those of his side who stand round him.</summary>
    static readonly Vector2 Outer = new(3.1f, -1), Inner = new(1.7f, -3);

    /// <summary>The real seconds in which all are at their places, and the share of the way there that is left after one is e to minus the pace.</summary>
    const float Going = .25f, Swiftly = 22, Returning = 8;

    /// <summary>The ways that are tried, from side to side and in depth, the shortest first.</summary>
    static readonly Vector2[] ways =
        [.. from column in Enumerable.Range(-6, 13) from row in Enumerable.Range(-4, 9) let way = new Vector2(column, row) * .5f orderby way.Length select way];

    /// <summary>The way from the player's side to the other.</summary>
    static Vector2 Ahead => App.Television ? new(1, 0) : new(0, 1);

    /// <summary>The places that they have now, and those in their ranks.</summary>
    readonly Dictionary<CharacterRenderer, Vector3> places = [], ranks = [];
    CharacterRenderer? leader;
    double since;

    /// <summary>Where the picture shows somebody, in its heights, and how far from the viewer.</summary>
    readonly record struct Seen(Rect Room, float Depth, bool IsCaster = false)
    {
        /// <summary>Whether one hides much of the other, whose legs only count if he has the stage.</summary>
        public bool IsInWayOf(Seen other) => HiddenWith(other) > .15f;

        /// <summary>The share of the one behind that the other hides.</summary>
        public float HiddenWith(Seen other)
        {
            var (front, back) = Depth < other.Depth ? (Room, other.Room) : (other.Room, Room);
            var legs = (Depth < other.Depth ? other : this).IsCaster ? 0 : .35f;
            back = back with { Y = back.Y + legs * back.Height, Height = (1 - legs) * back.Height };
            return back.Width > 0 ? front.Common(back) / (back.Width * back.Height) : 0;
        }
    }

    /// <summary>The share of the way to their places that all go in a real second.</summary>
    public float Pace => Time.RealNow < since + Going ? Swiftly : Returning;

    /// <summary>The place of one of them, if all have been given places.</summary>
    public Vector3? Of(CharacterRenderer one) => places.TryGetValue(one, out var place) ? place : null;

    /// <summary>Sends all to their places while somebody has the stage. They are chosen when he gets it, and again when somebody joins them.</summary>
    public void Take(Span<CrowdMember> all, Camera camera)
    {
        var now = HighLightCamera.OnStage is var caster && caster ? caster.characterRenderer : null;
        if (!ReferenceEquals(now, leader))
        {
            (leader, since) = (now, Time.RealNow);
            places.Clear();
            ranks.Clear();
        }
        if (!now || CrowdMember.IndexOf(all, now!) is var index && index < 0)
            return;
        foreach (var member in all)
            if (!places.ContainsKey(member.Body))
            {
                Choose(all, index, camera);
                break;
            }
        foreach (ref var member in all)
            member.Home = crowd.OnGround(places[member.Body]);
    }

    /// <summary>Shows all in their ranks at once, because the fight ends with this skill.</summary>
    public void Clear()
    {
        foreach (var (body, rank) in ranks)
            if (body)
                body.Aside = (rank - body.transform.Position) with { Y = 0 };
        ranks.Clear();
    }

    void Choose(Span<CrowdMember> all, int leading, Camera camera)
    {
        foreach (var member in all)
            ranks[member.Body] = InWorld(member, member.Home);
        ref var caster = ref all[leading];
        var left = caster.Home;
        if (!IsFirm(caster) && !crowd.IsRound) // He would hide a great demon, before whom each has a place from which he is seen.
            caster.Home = BetweenSides(all, caster);
        places[caster.Body] = InWorld(caster, caster.Home); // How far he can grow depends on it.
        caster.Size *= HighLightCamera.GrowthLeft(caster.Body);
        var taken = new List<Seen>();
        foreach (var member in all)
            taken.Add(See(member, member.Home, camera));
        var stage = taken[leading] = taken[leading] with { IsCaster = true };
        // Whoever is hidden most has the shortest way, to the place that has become free.
        foreach (var i in Enumerable.Range(0, all.Length).OrderByDescending(i => taken[i].HiddenWith(stage)).ToArray())
            if (i != leading && !IsFirm(all[i]) && taken[i].IsInWayOf(stage))
            {
                taken[i] = default;
                all[i].Home = FreePlace(all[i], caster, left, taken, camera);
                taken[i] = See(all[i], all[i].Home, camera);
            }
        foreach (var member in all) // The view rests and makes no room.
            places[member.Body] = InWorld(member, crowd.InSight(member.Home, member.Body));
    }

    static bool IsFirm(in CrowdMember member) => BattleLine.IsGiant(member.Body) || member.Body.Object.Get<BossGestures>() || !member.Body.HasRoom;

    /// <summary>The middle of the open ground between both sides, from where he reaches all.</summary>
    Vector2 BetweenSides(Span<CrowdMember> all, in CrowdMember caster)
    {
        var forward = Forward(caster);
        var (own, foes, middle) = (float.NegativeInfinity, float.PositiveInfinity, Vector2.Zero);
        foreach (var member in all)
        {
            var along = Vector2.Dot(member.Home, forward);
            if (member.Body.IsOurs != caster.Body.IsOurs)
                foes = Math.Min(foes, along - (BattleLine.IsGiant(member.Body) ? member.Body.HalfWidth * member.Size : 0));
            else if (member.Body != caster.Body)
                own = Math.Max(own, along);
            middle += member.Home / all.Length;
        }
        middle.Y -= Lower;
        var place = float.IsInfinity(own) ? Vector2.Dot(caster.Home, forward) : float.IsInfinity(foes) ? own + BeforeOwn : Maths.Blend(own, foes, Between(caster.Body));
        return middle + forward * (Math.Min(place, foes - BeforeFoes) - Vector2.Dot(middle, forward));
    }

    static Vector2 Forward(in CrowdMember member) => member.Body.IsOurs ? Ahead : -Ahead;

    /// <param name="left">The place that the caster has left, for one of his side.</param>
    Vector2 FreePlace(CrowdMember member, CrowdMember caster, Vector2 left, List<Seen> taken, Camera camera)
    {
        var forward = Forward(member);
        if (member.Body.IsOurs == caster.Body.IsOurs && IsFree(left))
            return left;
        foreach (var way in ways) // Nobody comes past the caster.
            if (Vector2.Dot(member.Home + way - caster.Home, forward) <= 0 && crowd.IsOpen(member.Home + way, member) && IsFree(member.Home + way))
                return member.Home + way;
        return member.Home;

        bool IsFree(Vector2 place) => See(member, place, camera) is var seen && !taken.Exists(seen.IsInWayOf);
    }

    Vector3 InWorld(in CrowdMember member, Vector2 place) => crowd.InWorld(place) with { Y = member.Body.transform.Position.Y };

    Seen See(in CrowdMember member, Vector2 place, Camera camera)
    {
        const float usual = .34f;
        var foot = InWorld(member, place);
        var (low, high) = (camera.WorldToViewport(foot), camera.WorldToViewport(foot + Vector3.Up * (member.Size * member.Crown)));
        var halfWidth = (high.Y - low.Y) * Math.Max(member.Body.HalfWidth, usual) / member.Crown;
        return new(new(low.X * App.Width / App.Height - halfWidth, low.Y, 2 * halfWidth, high.Y - low.Y), low.Z);
    }
}
