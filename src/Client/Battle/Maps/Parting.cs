namespace Game;

/// <summary>
/// The last step of a <see cref="Crowd"/>: shows fighters beside one another whom leaps, blows, a great skill or the march have just carried before or
/// behind somebody. Everything else goes on as if they hadn't moved, and each comes back as soon as there is room.
/// </summary>
/// <param name="isAtBlow">Whether all make room for those who stand in the leading blow.</param>
sealed class Parting(Crowd crowd, bool isAtBlow = false)
{
    /// <summary>The seconds in which most of the way is gone, and the share of it that ends in a second when nobody is there any more.</summary>
    const float Lag = .03f, Returning = 3;

    /// <summary>The farthest that somebody is moved, and how fast. He may look as if he leapt there, but not as if he vanished.</summary>
    const float Farthest = 2.6f, Fastest = 12;

    /// <summary>
    /// The same lag and pace round the one whom the player leads, and his weight. He is never lost from sight, so whoever would stand before him is shown
    /// beside him at once.
    /// </summary>
    const float LagRoundLed = .012f, FastestRoundLed = 32, Led = 5;

    static readonly int[] body = Nodes("head", "hips", "chest", "hemR", "hemL", "armR", "armL", "foreR", "foreL", "footR", "footL"), head = Nodes("head"), back = Nodes("halo", "cape");

    /// <summary>What giants weigh, and who has the stage. Others make room for them.</summary>
    const float Firm = 1000;

    /// <summary>What those weigh who stand in the leading blow. One strikes the other from near, so they don't make room for each other.</summary>
    const float Leading = 30;

    readonly List<Shown> all = [];

    /// <summary>The picture's part that the controls leave free, from left to right, and from below to where two teams stay under those above.</summary>
    float left, right, floor, ceiling;

    sealed class Shown(CharacterRenderer body)
    {
        public readonly CharacterRenderer Body = body;

        /// <summary>How far he is moved, from side to side and in depth.</summary>
        public Vector2 Way;

        /// <summary>Where the picture shows him, and what of him nobody may hide, in its heights. It would show him farther by this for each step.</summary>
        public Rect Whole, Free;

        /// <summary>The same with what he wears on his back, if the player's hero stands behind him.</summary>
        public Rect Worn;

        /// <summary>Whether the player leads him, and whether he makes room for such a one now, or gets out from behind others himself.</summary>
        public bool IsLed, Hurries;
        public Vector2 Step;

        /// <summary>The ground under his feet and under his head, which a blow may carry far from them.</summary>
        public Vector2 Foot, Head;

        /// <summary>How far he reaches round his feet.</summary>
        public Rect Reach;

        /// <summary>How far the picture shows him from there.</summary>
        public Vector2 Off;
        public float Weight;
        public bool IsSeen, WasSeen, IsGiant, Leads;

        /// <summary>The depth on the ground where he stands, or that of a giant's chest.</summary>
        public float Depth;
        public float DepthNow => Depth + Off.Y / Step.Y;
        public bool IsFirm => Weight >= Firm;
    }

    /// <summary>Shows all where they would be without this step, so that nothing else takes it for their place.</summary>
    public void Undo()
    {
        for (var i = all.Count - 1; i >= 0; i--)
            if (all[i].Body is var body && body && body.characterHealth.isAlive)
                body.Aside -= crowd.InWorld(all[i].Way);
            else
                all.RemoveAt(i);
    }

    public void Take(Span<CrowdMember> members, Camera camera, float seconds, bool isOpen)
    {
        const int rounds = 8;
        var free = FightFraming.FreePart;
        (left, right, floor) = ((free.X - App.Width / 2f) / App.Height, (free.Right - App.Width / 2f) / App.Height, free.Y / App.Height - .5f);
        ceiling = crowd.TeamsMeet ? HUDSpace.TextCeiling - .5f : float.PositiveInfinity;
        foreach (var one in all)
            (one.WasSeen, one.IsSeen, one.Hurries) = (one.IsSeen, false, false);
        if (isOpen)
            foreach (var member in members)
                Find(member, camera, seconds);
        foreach (var one in all)
            if (one.IsSeen)
                LeaveScenery(one);
        for (var round = 0; round < rounds; round++)
        {
            var isCrowded = false;
            for (var i = 0; i < all.Count; i++)
                for (var j = i + 1; j < all.Count; j++)
                    if (all[i].IsSeen && all[j].IsSeen)
                        isCrowded |= all[i].DepthNow < all[j].DepthNow ? Part(all[i], all[j]) : Part(all[j], all[i]);
            if (!isCrowded)
                break;
        }
        const float ring = .02f;
        var edge = MarchMode.IsMarching || FightFraming.LeavesOthersOut ? float.PositiveInfinity : App.Width / 2f / App.Height;
        var isBeforeGiant = members.Length == 2 && all.Exists(static one => one.IsSeen && one.IsGiant);
        foreach (var one in all)
        {
            // Who fights a giant alone bends and flies so far towards the viewer that the controls would cover his hands.
            if (isBeforeGiant && one.IsSeen && !one.IsGiant)
                one.Off.Y = Math.Max(one.Off.Y, floor + ring - one.Whole.Y);
            // Whom a blow or his own swing has carried over the picture's edge is seen whole all the same.
            if (one.IsSeen && !one.IsFirm)
                one.Off.X = Math.Min(Math.Max(one.Off.X, -edge - one.Whole.X), edge - one.Whole.Right);
            var way = one.IsSeen ? new(one.Off.X / one.Step.X, one.Off.Y / one.Step.Y) : one.Way * MathF.Exp(-seconds * Returning);
            var (lag, fastest) = one.Hurries ? (LagRoundLed, FastestRoundLed * seconds) : (Lag, Fastest * seconds);
            var step = (way * Math.Min(1, Farthest / Math.Max(way.Length, Farthest)) - one.Way) * (1 - MathF.Exp(-seconds / lag));
            one.Way += step * Math.Min(1, fastest / Math.Max(step.Length, fastest));
            one.Body.Aside += crowd.InWorld(one.Way);
        }
    }

    void Find(in CrowdMember member, Camera camera, float seconds)
    {
        const float lunging = .3f, lunge = .5f, chest = .4f, giant = 1.7f, swing = .15f;
        var looks = member.Body;
        var waits = MarchMode.IsMarching && !looks.IsOurs; // All who wait stand in a row meanwhile.
        if (waits || looks.IsUnseen || looks.RunsIn || !(Likeness.FigureOf(looks) is var figure && figure) || figure.SeenIn(camera, body) is not { } whole)
            return;
        var view = camera.Place;
        var foot = view.DirectionToLocal(looks.Standing - view.Position);
        if (foot.Z <= 0)
            return;
        // Crabs and who has grown for a great skill are seen whole like all others.
        var isGiant = looks.Stature > giant;
        Shown? one = null;
        foreach (var other in all)
            if (ReferenceEquals(other.Body, looks))
                one = other;
        if (one is null)
            all.Add(one = new(looks));
        var scale = 1 / (foot.Z * 2 * MathF.Tan(camera.FieldOfView / 2 * Maths.ToRadians));
        one.Step = new(scale, scale * -view.Forward.Y);
        // He keeps the room that his arms have just taken for a moment, or all round him would tremble with each swing.
        var feet = new Vector2(foot.X, foot.Y) * scale;
        var shown = camera.WorldToViewport(figure.Standing); // Who has just waited may still be on the way to his place.
        var reach = InHeights(Moved(whole, new(.5f - shown.X, .5f - shown.Y)));
        one.Reach = one.WasSeen ? SeenFighter.Around(Blend(one.Reach, reach, 1 - MathF.Exp(-seconds / swing)), reach) : reach;
        one.Whole = Moved(one.Reach, feet);
        one.Free = isGiant && figure.SeenIn(camera, head) is { } face ? DownToBelt(WithoutHorns(InHeights(face)), one.Whole) : one.Whole;
        one.Worn = figure.SeenIn(camera, back) is { } worn ? SeenFighter.Around(one.Whole, InHeights(worn)) : one.Whole;
        one.IsLed = looks.IsLed;
        // From where he is shown he goes on to the same side.
        one.Off = one.Way * one.Step * MathF.Exp(-seconds * Returning);
        one.Foot = crowd.OnGround(looks.Standing);
        one.Head = one.Foot + crowd.OnGround(figure.UnderHead - figure.Standing);
        (one.IsSeen, one.IsGiant, one.Depth) = (true, isGiant, isGiant ? one.Foot.Y - chest * looks.Stature : one.Foot.Y);
        one.Leads = isAtBlow && LeadingBlow.Shows(looks);
        one.Weight = one.IsGiant || HighLightCamera.Shows(looks) ? Firm : one.Leads ? Leading : one.IsLed ? Led : member.Lunge.Length > lunge || looks.Enters ? lunging : 1;
    }

    /// <summary>
    /// Takes two apart by the shortest way, if the front one covers more of the other than his feet: to the sides, in depth, or before a giant. Where the
    /// picture ends, they can't go aside.
    /// </summary>
    bool Part(Shown front, Shown back)
    {
        // The shares of their widths and of the height of the one behind that may be covered, and how much farther somebody goes to one side than back.
        const float beside = .04f, sideways = 1.3f, noticed = .001f, nearer = .03f;
        if (front.IsFirm && back.IsFirm || front.Leads && (back.Leads || back.IsGiant) || front.IsGiant && back.Body.LeapsTo is { }) // Who hangs beside a giant who reels stays there.
            return false;
        // Round a great demon a wide picture has a column for each, also for the one whom the player leads.
        var hasColumn = crowd.IsRound && App.Television;
        var isLed = back.IsLed && !hasColumn;
        var feet = hasColumn ? .45f : .1f;
        // Who stands before a giant's feet is seen whole, and so is the giant as long as he is free down to his belt.
        var (before, behind) = (Moved(isLed ? front.Worn : front.Whole, front.Off), Moved(back.Free, back.Off));
        var (aside, room) = (behind.Center.X - before.Center.X, (before.Width + behind.Width) / 2 * (isLed ? 1 : 1 - beside));
        var up = before.Top - behind.Y - (isLed ? 0 : feet) * behind.Height;
        if (room - MathF.Abs(aside) <= noticed || up <= noticed || behind.Top < before.Y)
            return false;
        // Who has gone past the other is shown there too. Held back on this side, he would stay right beside him however far he goes.
        var gone = back.Free.Center.X - (isLed ? front.Worn : front.Whole).Center.X;
        var side = (MathF.Abs(gone) > room ? gone : aside) < 0 ? -1 : 1;
        var across = room - aside * side;
        var free = (front.IsFirm ? 0 : RoomAside(front, -side)) + (back.IsFirm ? 0 : RoomAside(back, side));
        var effort = free < across - noticed ? float.PositiveInfinity : across / front.Step.X;
        var way = new Vector2(side * across, 0);
        if (up / front.Step.Y * sideways < effort)
            (way, effort) = (new(0, up), up / front.Step.Y * sideways);
        if (front.IsGiant && back.DepthNow - front.DepthNow + nearer is var deep && deep * sideways < effort)
            way = new(0, -deep * back.Step.Y);
        if (isLed)
            front.Hurries = back.Hurries = true;
        var share = back.Weight / (front.Weight + back.Weight);
        front.Off -= way * share;
        back.Off += way * (1 - share);
        Keep(front);
        Keep(back);
        return true;
    }

    /// <summary>How far somebody can still go to a side.</summary>
    float RoomAside(Shown one, int side) =>
        Math.Max(0, side < 0 ? one.Whole.X + one.Off.X - left : right - one.Whole.Right - one.Off.X);

    /// <summary>Nobody is moved out of the part of the picture that the controls leave free.</summary>
    void Keep(Shown one)
    {
        one.Off.X = Math.Clamp(one.Off.X, Math.Min(0, left - one.Whole.X), Math.Max(0, right - one.Whole.Right));
        one.Off.Y = Math.Min(Math.Max(one.Off.Y, Math.Min(0, floor - one.Whole.Y)), Math.Max(0, ceiling - one.Whole.Top));
        LeaveScenery(one);
    }

    /// <summary>Nor is he moved or thrown into what stands round the court. Who has the stage has been given his place.</summary>
    void LeaveScenery(Shown one)
    {
        if (one.IsFirm)
            return;
        foreach (var part in (ReadOnlySpan<Vector2>)[one.Foot, one.Head])
        {
            var at = part + new Vector2(one.Off.X / one.Step.X, one.Off.Y / one.Step.Y);
            one.Off += (crowd.OnFreeGround(one.Body, at) - at) * one.Step;
        }
    }

    static Rect Moved(Rect seen, Vector2 way) => seen with { X = seen.X + way.X, Y = seen.Y + way.Y };

    static Rect Blend(Rect from, Rect to, float share) => new(Maths.Blend(from.X, to.X, share), Maths.Blend(from.Y, to.Y, share),
        Maths.Blend(from.Width, to.Width, share), Maths.Blend(from.Height, to.Height, share));

    static Rect WithoutHorns(Rect head) =>
        new(head.X + head.Width * .2f, head.Y + head.Height * .2f, head.Width * .6f, head.Height * .5f);

    static Rect DownToBelt(Rect face, Rect whole)
    {
        var belt = (face.Y + whole.Y) / 2;
        return face with { Y = belt, Height = face.Top - belt };
    }

    static Rect InHeights(Rect seen)
    {
        var wide = (float)App.Width / App.Height;
        return new((seen.X - .5f) * wide, seen.Y - .5f, seen.Width * wide, seen.Height);
    }

    static int[] Nodes(params string[] names) => Array.ConvertAll(names, Skeleton.Figure.Find);
}
