namespace Game;

/// <summary>
/// Shows who strikes the <see cref="LeadingBlow"/> from near beside whom he strikes, on his own team's side, and lets him spring back when it is over. Somebody
/// behind other foes he strikes from the lane between the teams. Who would hide one of them there, or be hidden, gives way by half a step meanwhile. All others
/// take them to be at their places, so that nobody else makes room. Two teams leave free ground between them, on which both meet. At a giant one leaps up now and then, strikes beside his outline and comes down again,
/// while all others strike from their places.
/// </summary>
sealed class Dashes(Crowd crowd)
{
    /// <summary>
    /// The fewest and the most real seconds of the way there, which ends with the blow and so is shorter at double speed, of the way back, and of the way back
    /// for somebody's great skill.
    /// </summary>
    internal const float Going = .34f;
    const float Leisurely = .6f, Returning = .5f, ForGreatSkill = .2f;

    /// <summary>How fast somebody gives way, and follows whom he has reached, on the ground and in the air: the share of the way that is left after a real second is e to minus this.</summary>
    const float Yielding = 8, Following = 12, Hanging = 4;

    /// <summary>How high a way leads over the straight one, as a share of its length, and for a leap at a giant.</summary>
    const float Hop = .08f, Arc = .9f;

    /// <summary>For how many real seconds nobody leaps at a giant after a leap has begun.</summary>
    const float Between = 3.2f;

    /// <summary>How far somebody gives way, for a stature of 1.</summary>
    const float HalfStep = .85f;

    /// <summary>The share of a body that may be covered: where a striker goes, and where he already is.</summary>
    const float Covered = .1f, CoveredNow = .2f;

    /// <summary>What of somebody in the air may not be seen before a giant's body. His weapon and the arm that holds it lie on it.</summary>
    static readonly int[] trunk = [.. new[] { "head", "chest", "hips", "hemR", "hemL" }.Select(Skeleton.Figure.Find)];

    /// <summary>
    /// How bright those are who stand in the leading blow of two sides, and all others, whose colours stay clean: the light on the two makes the difference. The
    /// share of it that is left after a real second is e to minus this, there and back.
    /// </summary>
    const float Lit = 1.12f, Shaded = .9f, Brightening = 11, Darkening = 5;

    readonly List<Dash> all = [];
    double leaptAt = double.NegativeInfinity;
    Camera camera = null!;

    /// <summary>Whether anybody is away from his place now.</summary>
    public bool IsAnySeen => all.Count > 0;

    sealed class Dash(CharacterRenderer body)
    {
        public readonly CharacterRenderer Body = body;

        /// <summary>Whom he strikes. Without one he only gives way to others.</summary>
        public CharacterRenderer? Target { get; private set; }

        /// <summary>Where he stands beside the other, and how far he has come.</summary>
        public Vector3 Beside, Way;

        /// <summary>Where he stands on the free ground between two teams, the direction from there to the other, and whether that one strikes him.</summary>
        public Vector3? Spot { get; private set; }
        Vector3 ahead;
        bool isStruck;

        /// <summary>The ground on which he strikes otherwise. There he stays over whom he has felled, who flies away from him.</summary>
        public Vector3 Ground;

        /// <summary>Whether he leaps at a giant.</summary>
        public bool Leaps { get; private set; }

        /// <summary>Whether he is on the way there or already there, where this way or the one back has begun, and how much of its time is over.</summary>
        public bool IsGoing;
        Vector3 from;
        float gone = 1;

        /// <summary>The real seconds in which he gets there.</summary>
        float going;

        /// <summary>Whether he is on his way back, and stays on it whatever he does next, until he sets off anew.</summary>
        bool isOver;

        /// <summary>How far aside his way leads in its middle, round those who stand there.</summary>
        public Vector3 Bend;

        /// <summary>How high he is above the straight way, and whether his feet are off the ground.</summary>
        public float Risen { get; private set; }
        public bool IsInAir => Leaps ? IsGoing || gone < Landing : Risen > 0;

        /// <summary>Whom the blow has thrown back goes home from where he lands.</summary>
        public bool Goes => !isOver && Target && (isStruck ? LeadingBlow.Shows(Body) : LeadingBlow.IsStruckBy(Body)) && Body.characterHealth.isAlive && !HighLightCamera.IsTaken
            && !(isStruck && Body.MainRenderer is Figure { Catching: > 0 })
            && !(Leaps && LeadingBlow.IsLedBy(Body) && LeadingBlow.Falls);

        public void SetOff(CharacterRenderer target, Vector3 beside, float seconds) =>
            (Target, Beside, Spot, isStruck, Leaps, isOver, going) = (target, beside, null, false, target.IsGiant, false, seconds);

        public void Meet(CharacterRenderer other, Vector3 spot, Vector3 ahead, bool strikes, float seconds) =>
            (Target, Spot, this.ahead, isStruck, Leaps, isOver, going) = (other, spot, ahead, !strikes, false, false, seconds);

        /// <summary>The way to that spot.</summary>
        public Vector3 WayToSpot => (Spot!.Value - Home(Body)) with { Y = 0 } - Steps;

        /// <summary>How far the steps of his own swing carry him, which have no part in his ways between two teams. A blow throws him back all the same.</summary>
        Vector3 Steps
        {
            get
            {
                if (Spot is null || !Body)
                    return default;
                var steps = (Body.Standing - Home(Body)) with { Y = 0 };
                return isStruck ? ahead * Math.Max(0, Vector3.Dot(steps, ahead)) : steps;
            }
        }

        /// <summary>After which share of the way back from a giant he has fallen to the ground. The rest he steps.</summary>
        const float Landing = .25f;

        /// <summary>Takes him on along his way. It begins slowly, and who strikes lands hard.</summary>
        public void Move(bool goes, Vector3 wanted, float seconds)
        {
            if (goes != IsGoing)
                (IsGoing, isOver, from, gone) = (goes, !goes, Leaps ? Way + Vector3.Up * Risen : Way + Steps, 0);
            if (gone >= 1)
            {
                Way = Maths.Blend(Way, wanted, 1 - MathF.Exp(-(!goes ? Yielding : Leaps ? Hanging : Following) * seconds));
                return;
            }
            gone = Math.Min(1, gone + seconds / (goes ? going : HighLightCamera.IsTaken ? ForGreatSkill : Returning));
            var share = goes ? gone * gone * (1.6f - .6f * gone) : Maths.Step(0, 1, gone);
            var high = Way.Y;
            Way = Maths.Blend(from - Steps, wanted, share) + Bend * (4 * share * (1 - share));
            Risen = !goes ? 0 : 4 * share * (1 - share) * (Leaps ? Arc : Hop * (wanted - from).Length);
            if (!Leaps || goes)
                return;
            var fallen = Math.Min(gone / Landing, 1);
            Way.Y = from.Y * (1 - fallen * fallen);
            if (high > 0 && fallen == 1)
                Body.RaiseDust();
        }
    }

    /// <summary>Where the picture shows somebody, in its heights from its middle.</summary>
    /// <param name="Scale">How large it shows a length of 1 there.</param>
    readonly record struct Look(Rect Whole, float Depth, float Scale)
    {
        /// <summary>The share of the farther one that the nearer one covers.</summary>
        public static float Hidden(in Look one, in Look other)
        {
            var farther = one.Depth < other.Depth ? other.Whole : one.Whole;
            return one.Whole.Common(other.Whole) / (farther.Width * farther.Height);
        }

        /// <summary>How far this one has to go aside until neither hides the other.</summary>
        public float WayFrom(in Look other)
        {
            if (Hidden(this, other) <= Covered)
                return 0;
            var way = Whole.Center.X - other.Whole.Center.X;
            return MathF.CopySign((Whole.Width + other.Whole.Width) / 2 - MathF.Abs(way), way) / Scale;
        }
    }

    /// <param name="isInTime">Whether his blow falls only when he can be there.</param>
    /// <param name="untilBlow">The real seconds until then.</param>
    /// <returns>Whether he is beside the other or on his way there. Nobody leaps into a crowd.</returns>
    public bool Start(CharacterRenderer body, CharacterRenderer target, Camera by, bool isInTime, float untilBlow)
    {
        const float stroke = .1f;
        camera = by;
        var dash = all.Find(one => ReferenceEquals(one.Body, body));
        if (dash is { IsGoing: true } or { Goes: true } && dash.Target == target)
            return true;
        if (crowd.TeamsMeet && crowd.StagePlace is { })
            return false; // Those who have made room for a great skill are not back yet.
        var seconds = Math.Clamp(untilBlow - stroke, Going / Math.Max(1, Time.Scale), target.IsGiant ? Going : Leisurely);
        if (crowd.Lane is { } lane && !target.IsGiant)
        {
            MeetIn(lane, body, target, seconds);
            return true;
        }
        // Whom the player leads stays where a wide picture shows him whole, and strikes over the others' heads.
        if (target.IsGiant && (!isInTime || App.Television && body.IsLed || Time.RealNow < leaptAt + Between || target.Object.Get<BossGestures>() is { Transforms: true }))
            return false;
        if ((target.IsGiant ? SpotOn(body, target) : SpotBeside(body, target, Home(body))) is not { } beside)
            return false;
        DashOf(body).SetOff(target, beside, seconds);
        body.LeapsTo = target.IsGiant ? beside : null;
        if (target.IsGiant)
            leaptAt = Time.RealNow;
        return true;
    }

    /// <summary>Lets both come out of their ranks, each to his own side of the middle.</summary>
    void MeetIn(Vector3 lane, CharacterRenderer body, CharacterRenderer target, float seconds)
    {
        const float thrown = .3f; // The blow throws the other away from the middle.
        const float nearer = .6f, farthest = .8f;
        const float apart = 1.6f; // They bend towards each other, and both heads are seen whole.
        // In a high picture each stands a little nearer to his own team.
        var slant = App.Television ? 0 : .35f;
        var isLeft = App.Television ? body.IsOurs : crowd.OnGround(Home(body)).X < crowd.OnGround(Home(target)).X;
        var way = crowd.InWorld(new Vector2(isLeft ? -1 : 1, body.IsOurs ? -slant : slant)).Normalized * (Math.Max(body.Reach, apart * body.Stature) / 2);
        if (!App.Television) // They meet as near to both their places as all see them, so that their ways are short and lead past nobody.
        {
            var places = (crowd.OnGround(Home(body)) + crowd.OnGround(Home(target))) / 2;
            lane += crowd.InWorld(new(Math.Clamp((places.X - crowd.OnGround(lane).X) * nearer, -farthest, farthest), 0));
        }
        DashOf(body).Meet(target, lane + way * (1 + thrown), -way.Normalized, strikes: true, seconds);
        DashOf(target).Meet(body, lane - way * (1 - thrown), way.Normalized, strikes: false, seconds);
    }

    Dash DashOf(CharacterRenderer body)
    {
        var dash = all.Find(one => ReferenceEquals(one.Body, body));
        if (dash is null)
            all.Add(dash = new(body));
        return dash;
    }

    /// <summary>
    /// The way from the ground under a giant's head to the spot in the air from which a striker's weapon meets his shoulder, over the heads of those who
    /// stand there. It lies a little before what the giant wears, and on the striker's own side if there is room, because he would leap past the face to the
    /// other.
    /// </summary>
    Vector3? SpotOn(CharacterRenderer body, CharacterRenderer target)
    {
        const float aside = .42f, over = .4f, before = .3f, high = .95f;
        var foot = crowd.OnGround(Foot(target));
        var own = crowd.OnGround(Home(body)).X < foot.X ? -1 : 1;
        foreach (var flank in (ReadOnlySpan<int>)[own, -own])
        {
            var way = new Vector2(flank * aside * (body.Stature + target.Stature * target.Breadth), -before * target.Stature);
            var at = foot + way;
            if (crowd.InPicture(at, new(body, at, at, default)) == at)
                return crowd.InWorld(way) + Vector3.Up * (high * (target.Stature - body.Stature) + over * body.Stature);
        }
        return null;
    }

    /// <summary>How much farther aside somebody in the air has to hang, so that his body lies right beside the giant's, however both bend.</summary>
    Vector3 WayOutside(Dash dash)
    {
        const float touching = .92f, most = 1.2f;
        var (body, target) = (dash.Body, dash.Target!);
        if (body.MainRenderer is not Figure mine || target.MainRenderer is not Figure theirs
            || mine.SeenIn(camera, trunk) is not { } striker || theirs.SeenIn(camera, trunk) is not { } giant)
            return default;
        var (right, at) = (camera.Place.Right, Foot(target) + dash.Beside);
        var side = Vector3.Dot(dash.Beside, right) < 0 ? -1 : 1;
        var middle = camera.WorldToViewport(at).X + striker.Center.X - camera.WorldToViewport(mine.Standing).X;
        var missing = (striker.Width + giant.Width) / 2 * touching - (middle - giant.Center.X) * side;
        var step = camera.WorldToViewport(at + right).X - camera.WorldToViewport(at).X;
        return right * (side * Math.Clamp(missing / step, -most, most));
    }

    /// <summary>
    /// The way from somebody to the nearest spot on a striker's side of him where both are seen whole, and so is everybody else. It never lies among the foes.
    /// </summary>
    Vector3? SpotBeside(CharacterRenderer body, CharacterRenderer target, Vector3 from)
    {
        // Half the way between two whose weapon and body meet while both are seen, for a stature of 1, and how much longer a stroke may reach.
        const int step = 15, steepest = 60;
        const float lowest = .3f, upright = .35f, hidden = 10, level = .05f;
        var near = new Vector2(.48f, .58f);
        // Duellists are seen alone and larger, with air between their heads.
        if (GameModeGlory.Ins is { })
            near.X = Math.Max(.54f + (Crowd.Wider(body) + Crowd.Wider(target)) / 2, body.Reach / (body.Stature + target.Stature));
        var rise = Math.Max(-camera.Place.Forward.Y, lowest);
        var (foot, size) = (Foot(target), body.Stature + target.Stature);
        var (ahead, deepest) = Lane(body, target, rise);
        var (best, least) = ((Vector3?)null, float.PositiveInfinity);
        foreach (var far in (ReadOnlySpan<float>)[1, 1.15f, 1.3f, 1.5f, 1.75f, 2.05f, 2.4f, 2.8f])
            for (var degrees = -steepest; degrees <= steepest; degrees += step)
                for (var side = -1; side <= 1; side += 2)
                {
                    var (sin, cos) = MathF.SinCos(degrees * Maths.ToRadians);
                    var way = new Vector2(cos * side, sin / rise) * near * (size * far);
                    var spot = crowd.InWorld(way);
                    if (Vector2.Dot(way * new Vector2(1, rise), ahead) > level * size || Vector2.Dot(Seen(foot + spot, rise), ahead) > deepest)
                        continue;
                    var effort = Seen(foot + spot - from, rise).Length + upright * size * MathF.Abs(sin) + far * size;
                    if (effort < least && Hides(body, target, spot, Covered) is { } covered && effort + covered * hidden is var cost && cost < least && IsOpen(foot + spot))
                        (best, least) = (spot, cost);
                }
        return best;

        bool IsOpen(Vector3 at)
        {
            var ground = crowd.OnGround(at);
            return RoomOver(body, at) >= 0 && crowd.IsOpen(ground, new(body, ground, ground, default));
        }
    }

    /// <summary>How far below the controls above two teams somebody's hat would be at a place.</summary>
    float RoomOver(CharacterRenderer body, Vector3 at) =>
        crowd.TeamsMeet ? camera.HeightBelow(HUDSpace.TextCeiling, at) - body.Stature * body.Crown : float.PositiveInfinity;

    /// <summary>The same way, but so much nearer to the viewer that his hat is seen. A blow may have thrown the other far back.</summary>
    Vector3 BelowControls(CharacterRenderer body, Vector3 way)
    {
        var (at, nearer) = (Home(body) + way, crowd.InWorld(new(0, -1)));
        var room = RoomOver(body, at);
        return room < 0 ? way + nearer * (room / (room - RoomOver(body, at + nearer))) : way;
    }

    /// <summary>
    /// The direction in the picture in which a striker's team looks at its foes, and how far in it the lane between both reaches. Single ones have been
    /// surrounded, and are struck from everywhere.
    /// </summary>
    (Vector2 Ahead, float Deepest) Lane(CharacterRenderer body, CharacterRenderer target, float rise)
    {
        var share = crowd.MeetsWave ? .55f : .75f;
        var (own, foes, ownCount, foesCount) = (Vector2.Zero, Vector2.Zero, 0, 0);
        foreach (var fighter in CharacterManager.Fighters)
        {
            var at = Seen(Home(fighter.characterRenderer), rise);
            if (fighter.characterRenderer.IsOurs == body.IsOurs)
                (own, ownCount) = (own + at, ownCount + 1);
            else
                (foes, foesCount) = (foes + at, foesCount + 1);
        }
        if (ownCount < 2 || foesCount < 2)
            return (Seen(Home(target) - Home(body), rise).Normalized, float.PositiveInfinity);
        (own, foes) = (own / ownCount, foes / foesCount);
        var ahead = (foes - own).Normalized;
        return (ahead, Vector2.Dot(Maths.Blend(own, foes, share), ahead));
    }

    /// <summary>A place on the ground as the picture shows it, from side to side and up.</summary>
    Vector2 Seen(Vector3 at, float rise) => crowd.OnGround(at) * new Vector2(1, rise);

    /// <returns>How much of him and of the other bodies is hidden if he strikes from there, or nothing if it is too much, or if he stands behind the controls.</returns>
    float? Hides(CharacterRenderer body, CharacterRenderer target, Vector3 beside, float most)
    {
        const float noticed = .01f;
        var (striker, victim) = (See(body, Foot(target) + beside, target), See(target, Foot(target)));
        var floor = FightFraming.FreePart.Y / App.Height - .5f;
        if (Look.Hidden(striker, victim) > most || striker.Whole.Y < Math.Min(floor, victim.Whole.Y) - noticed)
            return null;
        var covered = Look.Hidden(striker, victim);
        foreach (var fighter in CharacterManager.Fighters)
            if (fighter.characterRenderer is var other && other != body && other != target && other.MainRenderer)
            {
                var seen = See(other, Place(other));
                var hidden = Look.Hidden(striker, seen);
                if (hidden > most && (other.IsGiant || crowd.MeetsWave || MathF.Abs(seen.WayFrom(striker)) > HalfStep * other.Stature))
                    return null;
                covered += hidden;
            }
        return covered;
    }

    /// <param name="struck">To whom he bends.</param>
    Look See(CharacterRenderer body, Vector3 foot, CharacterRenderer? struck = null)
    {
        const float usual = .34f, bent = .3f, overNeck = 1.4f;
        var view = camera.Place;
        var (size, slope) = (body.Stature * body.Growth, 2 * MathF.Tan(camera.FieldOfView / 2 * Maths.ToRadians));
        // The middle of a head lies farther over a bent body's feet than the neck.
        var lean = body.MainRenderer is Figure figure ? ((figure.UnderHead - figure.Standing) * overNeck) with { Y = 0 } : default;
        if (struck && (Foot(struck!) - foot) with { Y = 0 } is var way && Vector3.Dot(lean, way.Normalized) < bent * size)
            lean = way.Normalized * (bent * size);
        var (low, high) = (view.DirectionToLocal(foot - view.Position), view.DirectionToLocal(foot + lean + Vector3.Up * (size * body.Crown) - view.Position));
        var (scale, bottom, top) = (1 / (high.Z * slope), low.Y / (low.Z * slope), high.Y / (high.Z * slope));
        var (feet, head, half) = (low.X / (low.Z * slope), high.X / (high.Z * slope), Math.Max(body.HalfWidth, usual) * size * scale);
        return new(new(Math.Min(feet, head) - half, bottom, MathF.Abs(head - feet) + 2 * half, top - bottom), low.Z, scale);
    }

    static Vector3 Home(CharacterRenderer body) => body.transform.Position + body.Aside;

    /// <summary>
    /// Where his own swing or a blow has carried somebody from there. A dash of his own doesn't count, because it ends now. Who leaps at a giant keeps beside
    /// his face, however far he leans.
    /// </summary>
    static Vector3 Foot(CharacterRenderer body) => (body.IsGiant && body.MainRenderer is Figure giant ? giant.UnderHead : body.Standing) - body.Dashed;

    /// <summary>Where somebody is seen while this lasts: beside his victim, if he strikes too.</summary>
    Vector3 Place(CharacterRenderer body)
    {
        foreach (var dash in all)
            if (ReferenceEquals(dash.Body, body) && dash.Goes)
                return Foot(dash.Target!) + dash.Beside;
        return Foot(body);
    }

    /// <summary>Shows all at their places, so that nothing takes another spot for that.</summary>
    public void Undo()
    {
        foreach (var dash in all)
            dash.Body.Dashed = default;
    }

    /// <summary>Lets all stand at their places for the rest of the fight.</summary>
    public void End()
    {
        LetStandOut();
        foreach (var dash in all)
            if (dash.Body)
                Land(dash);
        all.Clear();
    }

    /// <param name="seconds">Without time, all are at once as bright as usual.</param>
    void LetStandOut(float seconds = float.PositiveInfinity)
    {
        if (GameModeGlory.Ins is { } || HighLightCamera.IsTaken) // A great skill has a light of its own, and duellists need none.
            return;
        var isLit = (LeadingBlow.AmongTeams || crowd.MeetsWave) && LeadingBlow.IsSeen && !GameManager.ins.IsEnding;
        foreach (var side in CharacterManager.allCharacters.Values)
            foreach (var fighter in side)
                if (fighter && fighter.characterRenderer is var body && body.MainRenderer is ModelRenderer shown)
                {
                    var stands = LeadingBlow.Shows(body);
                    shown.Brightness = Maths.Blend(shown.Brightness, !isLit || body.IsGiant ? 1 : stands ? Lit : Shaded, 1 - MathF.Exp(-seconds * (stands ? Brightening : Darkening)));
                }
    }

    static void Land(Dash dash)
    {
        dash.Body.LeapsTo = null;
        dash.Body.StandOnGround(true);
    }

    public void Take(float seconds)
    {
        const float noticed = .02f;
        LetStandOut(seconds);
        var striker = all.FindLast(static one => one.Goes && !one.Leaps && one.Spot is null);
        if (striker is { Target.characterHealth.isAlive: true })
        {
            var target = striker.Target!;
            target.Rival = striker.Body;
            // Others may have come there since he set off.
            if (Hides(striker.Body, target, striker.Beside, CoveredNow) is null)
                striker.Beside = SpotBeside(striker.Body, target, Foot(target) + striker.Beside) ?? striker.Beside;
            foreach (var fighter in CharacterManager.Fighters)
                if (fighter.characterRenderer is var other && other != striker.Body && other != target && !all.Exists(one => one.Body == other) && WayAside(other, striker) != default)
                    all.Add(new(other));
        }
        for (var i = all.Count - 1; i >= 0; i--)
        {
            var dash = all[i];
            var (goes, body) = (dash.Goes, dash.Body);
            // The steps of his swing have no part in it: his feet stay where the weapon meets the other. Who is slain is thrown back to his own side.
            var wanted = !body ? default
                : !goes ? striker is null ? default : WayAside(body, striker)
                : dash.Spot is { } ? dash.WayToSpot
                : dash.Leaps ? (Foot(dash.Target!) + dash.Beside + WayOutside(dash) - body.Standing) with { Y = dash.Beside.Y }
                : (GroundOf(dash) - body.Standing) with { Y = 0 };
            if (goes != dash.IsGoing)
                dash.Bend = body && dash.Spot is { } ? WayRound(dash, wanted) : default;
            dash.Move(goes, wanted, seconds);
            if (body && (goes || dash.Way.Length > noticed))
            {
                if (goes && dash.Spot is { })
                    body.Rival = dash.Target;
                var way = BelowControls(body, InPicture(body, dash.Way));
                body.Dashed = way + Vector3.Up * Math.Min(dash.Risen, Math.Max(0, RoomOver(body, Home(body) + way)));
                if (dash.Target)
                    body.StandOnGround(!dash.IsInAir);
                continue;
            }
            if (body)
                Land(dash);
            all.RemoveAt(i);
        }
    }

    /// <summary>How far aside of the straight way somebody goes between two teams, so that he runs past his comrades, also those who come and go meanwhile.</summary>
    Vector3 WayRound(Dash dash, Vector3 wanted)
    {
        const float step = .6f, widest = 1.8f, effort = .1f;
        var body = dash.Body;
        var aside = Vector3.Cross((wanted - dash.Way) with { Y = 0 }, Vector3.Up).Normalized;
        var (best, least) = (default(Vector3), float.PositiveInfinity);
        for (var far = -widest; far < widest + step / 2; far += step)
        {
            var cost = MathF.Abs(far) * effort;
            for (var share = .2f; share < .9f; share += .2f)
            {
                var seen = See(body, Home(body) + WayOf(body, share) + aside * (far * 4 * share * (1 - share)));
                foreach (var fighter in CharacterManager.Fighters)
                    if (fighter.characterRenderer is var other && other != body && other != dash.Target && other.MainRenderer)
                        cost += Look.Hidden(seen, See(other, Foot(other) + WayOf(other, share)));
            }
            if (cost < least)
                (best, least) = (aside * far, cost);
        }
        return best;

        Vector3 WayOf(CharacterRenderer one, float share)
        {
            var back = crowd.WayToPlace(one) * share; // After a great skill all are still returning to their ranks.
            return all.Find(its => its.Body == one) is not { } its ? back
                : its.Goes && its.Spot is { } ? Maths.Blend(its.Way + back, its.WayToSpot, share)
                : its.Way * (1 - share) + back;
        }
    }

    /// <summary>The part of a way after which the picture still shows somebody's head, wherever a blow has thrown it.</summary>
    Vector3 InPicture(CharacterRenderer body, Vector3 way)
    {
        const float halfHead = .6f;
        return body.MainRenderer is Figure figure && !body.RunsIn
            ? way - camera.Place.Right * camera.Excess(figure.UnderHead + way, halfHead * body.Stature) : way;
    }

    Vector3 GroundOf(Dash dash) => dash.Target!.characterHealth.isAlive ? dash.Ground = Foot(dash.Target) + dash.Beside + WayAside(dash) : dash.Ground;

    /// <summary>How much farther from his victim he stands while they bend so far that one would hide the other.</summary>
    Vector3 WayAside(Dash dash)
    {
        var (target, most) = (dash.Target!, HalfStep * dash.Body.Stature);
        var foot = Foot(target);
        return camera.Place.Right * Math.Clamp(See(dash.Body, foot + dash.Beside, target).WayFrom(See(target, foot)), -most, most);
    }

    /// <summary>How far somebody gives way to one who strikes and to whom he strikes.</summary>
    Vector3 WayAside(CharacterRenderer body, Dash striker)
    {
        if (body == striker.Target || body.IsGiant || !body.MainRenderer)
            return default;
        var (seen, foot) = (See(body, Foot(body)), Foot(striker.Target!));
        var (fromStriker, fromVictim) = (seen.WayFrom(See(striker.Body, foot + striker.Beside, striker.Target)), seen.WayFrom(See(striker.Target!, foot)));
        var way = MathF.Abs(fromStriker) > MathF.Abs(fromVictim) ? fromStriker : fromVictim;
        var most = HalfStep * body.Stature;
        return camera.Place.Right * Math.Clamp(way, -most, most);
    }
}
