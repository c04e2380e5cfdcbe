namespace Game;

/// <summary>
/// Shares out the HUD layer among life bars and floating texts, so that they cover neither each other nor the fighters' faces and names, and
/// do not lie under controls.
/// </summary>
static class HUDSpace
{
    const float Edge = 16;

    /// <summary>Upright, controls stand along both edges.</summary>
    static float Margin => App.Television ? Edge : 100;

    /// <summary>The detour that a text makes rather than hide a whole face or life bar, or lie wholly on the body of another.</summary>
    const float FaceWorth = 1000, BarWorth = 350, BodyWorth = 260;

    /// <summary>The detour that it makes rather than touch a bar or a name at all, which neither could be read then.</summary>
    const float TouchWorth = 90;

    /// <summary>The way that the name of a great skill goes rather than lie wholly on fighters.</summary>
    const float NameWorth = 6000;

    /// <summary>The widest gap between the name of a great skill and its caster, and how far he may leave it before it follows him.</summary>
    const float NameGap = 36, NameLag = 90;

    /// <summary>The gap between a text and its fighter's face. Farther off it would seem another's.</summary>
    const float WidestGap = 12;

    /// <summary>How far over his life bar a text may lie: there is room for another one between them.</summary>
    const float Highest = 84;

    /// <summary>The share of a text over his head that lies right above it.</summary>
    const float Above = .4f;

    /// <summary>The places that are tried, as offsets from the wanted one, the best first.</summary>
    static readonly (Vector2 Step, float Detour)[] steps =
    [
        .. from column in Enumerable.Range(-9, 19)
           from row in Enumerable.Range(-7, 16)
           let step = new Vector2(column * 44, row * 30)
           let detour = MathF.Abs(step.X) * 1.6f + MathF.Abs(step.Y) + (row < 0 ? 40 : 0)
           orderby detour
           select (step, detour),
    ];

    /// <summary>The places that a life bar may take beside its usual one. It rather lies on its own fighter's hair than on another's face.</summary>
    static readonly (Vector2 Step, float Detour)[] barSteps =
    [
        .. from column in Enumerable.Range(-3, 7)
           from row in Enumerable.Range(-6, 12)
           let step = new Vector2(column * 18, row * 12)
           let detour = Detour(step)
           orderby detour
           select (step, detour),
    ];

    static readonly List<(HUDText Text, Rect Room)> taken = [];
    static readonly List<Rect> faces = [];

    /// <summary>The figures below the faces, with a boss's arms, horns or halo, but without the one to whom a new text belongs.</summary>
    static readonly List<Rect> bodies = [];

    /// <summary>The eyes, noses and mouths of those who stand.</summary>
    static readonly List<Rect> features = [];
    static readonly List<HUDProgressBase> bars = [];

    /// <summary>The heads of bosses, with their hair. They make room for nobody.</summary>
    static readonly List<Rect> bosses = [];

    /// <summary>What lies on the layer for the player to take, and the name of a great skill. Texts keep off them.</summary>
    static readonly List<(SceneObject Thing, Rect Room)> things = [];
    static (SceneObject? Thing, Rect Room, CharacterCom? Caster) greatName;

    /// <summary>The head over which the new text floats, and whether it is a boss's.</summary>
    static Rect own;
    static bool isBoss;

    /// <summary>Where the next text of a boss goes: -1 to the left of his face, 1 to the right.</summary>
    static int side = 1;

    public static bool HasSkillName => taken.Exists(static text => text.Text.isSkillName);

    /// <summary>How many texts there are beside the number of this tally.</summary>
    public static int CountOthers(HUDTally tally)
    {
        var count = 0;
        foreach (var (text, _) in taken)
            if (!ReferenceEquals(text.Tally, tally))
                count++;
        return count;
    }

    public static bool Says(string words) => taken.Exists(text => text.Text.txtHUD.Value == words);

    /// <summary>
    /// Returns the room that is near the wanted one and hides little of the faces. If other texts leave none, the new text replaces those in
    /// its way. Null for a text that gives way to what is there.
    /// </summary>
    /// <param name="head">The point over the fighter's head, from which the text rises.</param>
    /// <param name="controls">They would hide the text.</param>
    public static Rect? Reserve(HUDText text, Place head, Rect wanted, List<Rect> controls)
    {
        // Whatever strikes a whole team would write as many numbers as there are fighters.
        const int many = 3;
        if (text.givesWay && taken.Count >= many)
            return null;
        FindFaces(head);
        if (isBoss)
            wanted = BesideFace(wanted);
        var best = FindRoom(text, wanted, controls);
        if (best is null && !text.givesWay)
            best = MakeRoom(FindRoom(text, wanted, controls, replaces: true) ?? wanted);
        if (best is { } found)
            taken.Add((text, found));
        return best;
    }

    /// <summary>
    /// A boss is so tall that nobody would look up to what floats over him. His texts fly off to both sides of his head in turn, or all to one if the
    /// picture ends on the other.
    /// </summary>
    static Rect BesideFace(Rect wanted)
    {
        side = -side;
        if (Inside(Beside()).X != Beside().X)
            side = -side;
        return Beside();

        Rect Beside() => wanted with { X = own.Center.X + side * (own.Width + wanted.Width) / 2 - wanted.Width / 2 + side * WidestGap, Y = own.Center.Y - wanted.Height / 2 };
    }

    /// <summary>Returns how far from its usual place a life bar is to stand, so that it lies neither on somebody's head nor on another bar or under a control.</summary>
    /// <param name="aside">Where it is to stand until now. It leaves only for a clearly better place.</param>
    public static Vector2 PlaceBar(HUDProgressBase bar, Vector2 aside, List<Rect> controls)
    {
        const float patience = 16;
        if (bar.Room(default) is not { } usual)
            return aside;
        FindFaces();
        var best = aside;
        var least = Detour(aside) + Worth(aside) - patience;
        foreach (var (step, detour) in barSteps)
        {
            if (detour >= least)
                break;
            if (detour + Worth(step) is var cost && cost < least)
                (best, least) = (step, cost);
        }
        return best;

        float Worth(Vector2 step)
        {
            const float featuresWorth = 400, controlsWorth = 300, headWorth = 160, barWorth = 120;
            // In a row with controls it would seem one of them.
            const float beside = 100, below = 8;
            var room = usual with { X = usual.X + step.X, Y = usual.Y + step.Y };
            return featuresWorth * Hidden(features, room) + headWorth * HiddenFaces(room) + barWorth * (HiddenBars(room, except: bar) + (HidesThing(room) ? 1 : 0))
                + (IsUnder(controls, new(room.X - beside, room.Y - below, room.Width + beside * 2, room.Height + below * 2)) ? controlsWorth : 0);
        }
    }

    static float Detour(Vector2 step) => MathF.Abs(step.X) * 1.4f + MathF.Abs(step.Y);

    /// <param name="replaces">Whether the text may take the room of others.</param>
    static Rect? FindRoom(HUDText text, Rect wanted, List<Rect> controls, bool replaces = false)
    {
        Rect? best = null;
        var least = float.PositiveInfinity;
        foreach (var (step, detour) in steps)
        {
            if (detour >= least)
                break;
            var room = wanted with { X = wanted.X + step.X, Y = wanted.Y + step.Y };
            room = Inside(AtHead(room));
            var hidden = HiddenFaces(room);
            // A small text may lie on somebody's hair rather than on his eyes.
            var bar = HiddenBars(room);
            var cost = detour + (hidden + Hidden(features, room)) * FaceWorth + Hidden(bodies, room) * BodyWorth + bar * BarWorth + (bar > 0 ? TouchWorth : 0);
            if (cost >= least || hidden > 0 && text.givesWay || (replaces ? HidesThing(room) || IsUnder(controls, room) : IsTaken(room, controls, text)))
                continue;
            best = room;
            least = cost;
        }
        return best;
    }

    static Rect AtHead(Rect room)
    {
        if (own == default)
            return room;
        var y = Math.Clamp(room.Y, own.Y, own.Top + Highest);
        var gap = y < own.Top || isBoss ? WidestGap : -Math.Min(room.Width, own.Width) * Above;
        return room with { X = Math.Clamp(room.X, own.X - gap - room.Width, own.Right + gap), Y = y };
    }

    /// <summary>How far aside a text should be, so that it leaves the faces, the names and the other texts that have come into its way.</summary>
    /// <param name="way">How far its fighter has taken it along.</param>
    /// <param name="aside">How far aside it was to be until now.</param>
    public static Vector2 OffFaces(HUDText text, Place? head, Vector2 way, Vector2 aside, List<Rect> controls)
    {
        const float bearable = .1f, crossing = .2f;
        for (var i = 0; i < taken.Count; i++)
        {
            var (one, reserved) = taken[i];
            if (!ReferenceEquals(one, text))
                continue;
            var home = reserved with { X = reserved.X + way.X, Y = reserved.Y + way.Y };
            var room = home with { X = home.X + aside.X, Y = home.Y + aside.Y };
            FindFaces(head);
            var now = Now(text, reserved);
            text.IsInTheWay = HiddenFaces(now) + Hidden(features, now) > crossing || text.Tally is null && HiddenBars(now) > crossing;
            if ((HiddenFaces(room) + Hidden(features, room) > bearable || HiddenBars(room) > bearable || IsHeld(room, i)) && FindRoom(text, home, controls) is { } free)
                return new(free.X - home.X, free.Y - home.Y);
        }
        return aside;
    }

    /// <summary>Whether a text older than this one is in the room. The younger one leaves, or both would dodge each other for ever.</summary>
    static bool IsHeld(Rect room, int text)
    {
        for (var i = 0; i < text; i++)
            if (Now(taken[i].Text, taken[i].Room).Overlaps(room))
                return true;
        return false;
    }

    /// <summary>Returns where the thing is to lie, near the wanted room, and keeps texts off it until it is taken away.</summary>
    public static Rect Lay(SceneObject thing, Rect wanted, List<Rect> controls)
    {
        var room = ClearOfFaces(wanted, controls);
        things.Add((thing, room));
        return room;
    }

    /// <summary>
    /// Returns where the name of a great skill hides least of all fighters, its own among them, and right beside him: in a line, or in a column
    /// beside him, and smaller where there is no room. Texts keep off it until it is taken away, and fighters leave it (<see cref="Crowd"/>).
    /// </summary>
    /// <param name="line">Its usual size in a line.</param>
    public static Rect LayName(SceneObject name, CharacterCom caster, Vector2 line, List<Rect> controls)
    {
        const float usual = .84f, smaller = .78f, bearable = 60;
        line *= usual;
        FindFaces();
        var camera = Camera.Main;
        var seen = camera ? camera.WorldToViewport(caster.characterSkill.mountPointsDic[MountPointType.Body].Position) : default;
        var near = OnLayer(new(seen.X, seen.Y, 0, 0)).Center;
        var figure = camera ? FigureOf(caster.characterRenderer, camera) : default;
        var (best, least) = (default(Rect), float.PositiveInfinity);
        TryNameRooms([line, new(line.Y, line.X)], near, figure, controls, ref best, ref least);
        if (least - Vector2.Distance(best.Center, near) is not < bearable)
            TryNameRooms([line * smaller, new Vector2(line.Y, line.X) * smaller], near, figure, controls, ref best, ref least);
        if (float.IsInfinity(least))
            best = Inside(new(near.X - line.X / 2, near.Y - line.Y, line.X, line.Y));
        things.Add((name, best));
        greatName = (name, best, caster);
        Clear(best);
        return best;
    }

    /// <summary>
    /// Returns where the name of a great skill is to stand now. Most make room for it, but as the view turns to its caster, a boss, somebody's face or he
    /// himself may come under it. A line that finds no other place becomes a column, and a column a line.
    /// </summary>
    public static Rect OffFighters(SceneObject name, List<Rect> controls)
    {
        const float bearable = .05f;
        var room = greatName.Room;
        FindFaces();
        if (!ReferenceEquals(greatName.Thing, name) || !greatName.Caster || !Camera.Main)
            return room;
        var figure = FigureOf(greatName.Caster.characterRenderer, Camera.Main);
        if (!Hides(room) && Gap(room, figure) <= NameLag)
            return room;
        var (best, least) = (room, float.PositiveInfinity);
        TryNameRooms([new(room.Width, room.Height)], room.Center, figure, controls, ref best, ref least);
        if (Hides(best))
            TryNameRooms([new(room.Height, room.Width)], room.Center, figure, controls, ref best, ref least);
        for (var i = 0; i < things.Count; i++)
            if (ReferenceEquals(things[i].Thing, name))
                things[i] = (name, best);
        greatName.Room = best;
        Clear(best);
        return best;

        bool Hides(Rect room) =>
            Hidden(bosses, room) + Hidden(faces, room) > bearable || figure.Common(room) > bearable * room.Width * room.Height;
    }

    static void TryNameRooms(ReadOnlySpan<Vector2> sizes, Vector2 near, Rect figure, List<Rect> controls, ref Rect best, ref float least)
    {
        const int step = 30;
        const float shaded = 6, apart = 30;
        var floor = FightFraming.FreePart.Y - App.Height / 2f; // Below it, pages darken the picture behind their controls.
        foreach (var size in sizes)
            for (var x = -App.Width / 2; x < App.Width / 2; x += step)
                for (var y = -App.Height / 2; y < App.Height / 2; y += step)
                {
                    var room = new Rect(x, y, size.X, size.Y);
                    var detour = Vector2.Distance(room.Center, near) + shaded * Math.Max(0, floor - y) + apart * Math.Max(0, Gap(room, figure) - NameGap);
                    if (detour >= least || Inside(room) != room || IsUnder(controls, room))
                        continue;
                    var hidden = 2 * figure.Common(room); // Whose light it is must be seen above all.
                    foreach (var face in faces)
                        hidden += 2 * face.Common(room);
                    foreach (var body in bodies)
                        hidden += body.Common(room);
                    var cost = detour + NameWorth * hidden / (size.X * size.Y);
                    if (cost < least)
                        (best, least) = (room, cost);
                }
    }

    /// <summary>How far apart two rooms are.</summary>
    static float Gap(Rect one, Rect other) =>
        MathF.Max(MathF.Max(one.X - other.Right, other.X - one.Right), MathF.Max(one.Y - other.Top, other.Y - one.Top));

    public static void TakeAway(SceneObject thing)
    {
        for (var i = things.Count - 1; i >= 0; i--)
            if (ReferenceEquals(things[i].Thing, thing))
                things.RemoveAt(i);
        if (ReferenceEquals(greatName.Thing, thing))
            greatName = default;
    }

    /// <summary>Where the name of a great skill stands.</summary>
    public static Rect? GreatName => greatName.Thing ? greatName.Room : null;

    /// <summary>Returns the room near the wanted one that hides least of the fighters, and lies neither on a text nor under a control.</summary>
    public static Rect ClearOfFaces(Rect wanted, List<Rect> controls)
    {
        FindFaces();
        var (best, least) = (wanted, float.PositiveInfinity);
        foreach (var (step, detour) in steps)
        {
            var room = Inside(wanted with { X = wanted.X + step.X, Y = wanted.Y + step.Y });
            var cost = detour + (HiddenFaces(room) + Hidden(bodies, room)) * FaceWorth;
            if (cost < least && !IsTaken(room, controls))
                (best, least) = (room, cost);
        }
        return best;
    }

    static Rect MakeRoom(Rect wanted)
    {
        wanted = Inside(wanted);
        foreach (var (_, room) in things)
            if (room.Overlaps(wanted))
                wanted = Inside(wanted with { X = wanted.Center.X < room.Center.X ? room.X - wanted.Width : room.X + room.Width });
        Clear(wanted);
        return wanted;
    }

    /// <summary>Takes away the texts in the room.</summary>
    static void Clear(Rect room)
    {
        for (var i = taken.Count - 1; i >= 0; i--)
            if (Now(taken[i].Text, taken[i].Room).Overlaps(room))
                Pool.ReleaseHUD(taken[i].Text.Object);
    }

    /// <summary>Where a text's room is now that the text has gone along with its fighter.</summary>
    static Rect Now(HUDText text, Rect room) => room with { X = room.X + text.Drift.X, Y = room.Y + text.Drift.Y };

    /// <summary>Whether a text that goes along with its fighter so far stays in the picture, and clear of the others and of controls.</summary>
    public static bool CanDrift(HUDText text, Vector2 drift, List<Rect> controls)
    {
        var room = default(Rect);
        foreach (var (one, reserved) in taken)
            if (ReferenceEquals(one, text))
                room = reserved with { X = reserved.X + drift.X, Y = reserved.Y + drift.Y };
        foreach (var (one, reserved) in taken)
            if (!ReferenceEquals(one, text) && Now(one, reserved).Overlaps(room))
                return false;
        return Inside(room) == room && !HidesThing(room) && !IsUnder(controls, room);
    }

    public static void Release(HUDText text)
    {
        for (var i = taken.Count - 1; i >= 0; i--)
            if (ReferenceEquals(taken[i].Text, text))
                taken.RemoveAt(i);
    }

    /// <param name="except">The text for which the room is.</param>
    static bool IsTaken(Rect room, List<Rect> controls, HUDText? except = null)
    {
        foreach (var (text, other) in taken)
            if (!ReferenceEquals(text, except) && Now(text, other).Overlaps(room))
                return true;
        return HidesThing(room) || IsUnder(controls, room);
    }

    static bool HidesThing(Rect room)
    {
        foreach (var (_, other) in things)
            if (other.Overlaps(room))
                return true;
        return false;
    }

    public static bool IsUnder(List<Rect> controls, Rect room)
    {
        foreach (var control in controls)
            if (control.Overlaps(room))
                return true;
        return false;
    }

    /// <summary>How far down a room has to go to be clear of controls. Null if that is too far from its fighter.</summary>
    public static float? WayBelow(List<Rect> controls, Rect room)
    {
        const float farthest = 130, gap = 2;
        var way = 0f;
        for (var i = 0; i < controls.Count; i++)
            if (controls[i].Overlaps(room with { Y = room.Y - way }))
            {
                way = room.Top - controls[i].Y + gap;
                if (way > farthest)
                    return null;
                i = -1; // Another one may lie there.
            }
        return MathF.Ceiling(way);
    }

    /// <summary>
    /// How much the room covers of all faces, in whole faces or names. A small text in the midst of a giant's face counts as a whole one: it
    /// lies on the eyes.
    /// </summary>
    static float HiddenFaces(Rect room) => Hidden(faces, room);

    internal static float Hidden(List<Rect> parts, Rect room)
    {
        var hidden = 0f;
        foreach (var part in parts)
            hidden += Share(part, room);
        return hidden;
    }

    static float HiddenBars(Rect room, HUDProgressBase? except = null)
    {
        var hidden = 0f;
        foreach (var bar in bars)
            if (!ReferenceEquals(bar, except) && bar.Room() is { } taken)
                hidden += Share(taken, room);
        return hidden;
    }

    /// <summary>How much of the smaller rectangle both cover.</summary>
    static float Share(Rect a, Rect b) => a.Common(b) / Math.Min(a.Width * a.Height, b.Width * b.Height);

    /// <summary>Finds the faces of all fighters on the layer.</summary>
    public static List<Rect> Faces
    {
        get
        {
            FindFaces();
            return faces;
        }
    }

    /// <summary>
    /// Finds the faces, heads and figures of all fighters on the layer. While the heroes march, the upper part of their room counts as a figure,
    /// because those who wait for them will soon stand there.
    /// </summary>
    internal static (List<Rect> Features, List<Rect> Heads, List<Rect> Figures) FindFighters()
    {
        FindFaces();
        var figures = new List<Rect>();
        var camera = Camera.Main;
        if (camera)
            foreach (var side in CharacterManager.allCharacters.Values)
                foreach (var fighter in side)
                    if (fighter && fighter.Object.Active && fighter.characterHealth.isAlive)
                        figures.Add(FigureOf(fighter.characterRenderer, camera));
        if (MarchMode.IsMarching)
        {
            var room = FightFraming.FreePart;
            figures.Add(new(room.X - App.Width / 2f, room.Center.Y - App.Height / 2f, room.Width, room.Height / 2));
        }
        figures.RemoveAll(static figure => figure.Width <= 0 || figure.Height <= 0);
        return (features, faces, figures);
    }

    /// <summary>How much of a fighter's name in this room would lie on others, their bars or under controls.</summary>
    internal static float HiddenByName(DisplayHUD owner, Rect room, List<Rect> controls)
    {
        FindFaces(owner.target);
        return IsUnder(controls, room) || HidesThing(room) ? 1 : Hidden(bodies, room) + HiddenBars(room);
    }

    /// <summary>How much of the eyes, noses and mouths that were last looked for lies under a name.</summary>
    internal static float HiddenFeatures(Rect room) => Hidden(features, room);

    /// <summary>Where the camera sees the whole of somebody who has this face.</summary>
    static Rect FigureBelow(Rect face, CharacterRenderer body, Camera camera)
    {
        var feet = (camera.WorldToViewport(body.Standing).Y - .5f) * App.Height;
        return new(face.X - face.Width / 2, feet, face.Width * 2, face.Top - feet);
    }

    /// <summary>Where the camera sees a fighter, from his feet to the top of his head.</summary>
    internal static Rect FigureOf(CharacterRenderer body, Camera camera) =>
        body.characterHealth.hud is var hud && hud ? FigureBelow(OnLayer(hud.FaceIn(camera)), body, camera) : default;

    /// <summary>Turns shares of the picture into pixels of the HUD layer.</summary>
    public static Rect OnLayer(Rect seen) =>
        new((seen.X - .5f) * App.Width, (seen.Y - .5f) * App.Height, seen.Width * App.Width, seen.Height * App.Height);

    /// <summary>The share of the picture's height above which the controls lie.</summary>
    public static float Ceiling => FightRoom.Shown is var room && room ? room.Ceiling : FightRoom.UsualCeiling;

    static float Floor => FightRoom.Shown is var room && room ? room.Floor : 0;

    static Rect Inside(Rect room) => room with
    {
        X = Math.Max(Margin - App.Width / 2f, Math.Min(room.X, App.Width / 2f - Margin - room.Width)),
        Y = Math.Clamp(room.Y, Math.Max(Edge, App.Height * Floor) - App.Height / 2f, App.Height * (Ceiling - .5f) - room.Height),
    };

    /// <param name="at">The top of the head or the figure at which a new text appears.</param>
    static void FindFaces(Place? at = null)
    {
        faces.Clear();
        bodies.Clear();
        features.Clear();
        bosses.Clear();
        bars.Clear();
        (own, isBoss) = (default, false);
        var camera = Camera.Main;
        if (!camera)
            return;
        foreach (var side in CharacterManager.allCharacters.Values)
            foreach (var fighter in side)
            {
                if (!fighter || !fighter.Object.Active || !fighter.characterHealth.hud)
                    continue;
                if (HeadOf(fighter.characterHealth.hud, camera) is not { } face)
                    continue;
                var isGiant = fighter.Object.Get<Boss>();
                var head = isGiant ? face : WithHair(face);
                faces.Add(head);
                if (fighter.characterHealth.isAlive)
                    features.Add(OnLayer(fighter.characterHealth.hud.FeaturesIn(camera)));
                if (fighter.characterHealth.hud.mHPProgress is var bar && bar)
                    bars.Add(bar);
                if (at && (ReferenceEquals(fighter.characterHealth.hud.target, at) || at.IsBelow(fighter.transform)))
                {
                    (own, isBoss) = (isGiant ? WithHeaddress(head) : head, isGiant);
                    if (isGiant)
                        bodies.Add(own);
                }
                else
                {
                    bodies.Add(FigureBelow(face, fighter.characterRenderer, camera));
                    if (isGiant)
                    {
                        bodies.Add(new(face.X - face.Width, face.Y, face.Width * 3, face.Height * 2));
                        bosses.Add(WithHeaddress(face));
                    }
                }
                // Among darkened fighters, the one who has the stage must be seen: his face counts more, also where a leap takes it.
                if (HighLightCamera.Shows(fighter))
                    faces.AddRange([face, face, face with { Y = face.Top }]);
            }
        // The fallen are no longer among them, but the number of the last blow still belongs to one.
        if (at && own == default && at.Object.GetAbove<CharacterCom>(hidden: true) is { } fallen && fallen.characterHealth.hud is var hud && hud
            && HeadOf(hud, camera) is { } last)
        {
            isBoss = fallen.Object.Get<Boss>();
            own = isBoss ? WithHeaddress(last) : last;
            faces.Add(last);
        }
    }

    /// <summary>A head is broader than its face.</summary>
    static Rect WithHair(Rect face)
    {
        const float beside = .25f;
        return face with { X = face.X - face.Width * beside, Width = face.Width * (1 + 2 * beside) };
    }

    /// <summary>A boss wears horns, leaves or lanterns beside his face.</summary>
    static Rect WithHeaddress(Rect face) => face with { X = face.X - face.Width / 2, Width = face.Width * 2 };

    /// <summary>From the chin to the top of hair, hat or horns. Null for somebody behind the camera.</summary>
    static Rect? HeadOf(DisplayHUD hud, Camera camera)
    {
        var seen = hud.FaceIn(camera);
        if (seen.Height <= 0)
            return null;
        var face = OnLayer(seen);
        var crown = (camera.WorldToViewport(hud.target.Position).Y - .5f) * App.Height;
        return face with { Height = Math.Max(crown - face.Y, 1) };
    }
}
