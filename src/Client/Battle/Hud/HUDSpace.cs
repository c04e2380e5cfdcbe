namespace Game;

/// <summary>
/// Shares out the HUD layer among life bars and floating texts, so that they cover neither each other nor the fighters' heads and names, and
/// do not lie under controls.
/// </summary>
static partial class HUDSpace
{
    const float Edge = 36;

    /// <summary>The detour that a text makes rather than hide a whole part of a fighter, and rather than touch a head at all.</summary>
    static readonly Worth textWorth = new(Eyes: 1000, Head: 1000, Body: 260, Gear: 130), headWorth = new(Eyes: 1, Head: 1, Body: 0, Own: 0);

    /// <summary>The same for a life bar, which rather lies on its own fighter's hair than on another's eyes.</summary>
    static readonly Worth barWorth = new(Eyes: 400, Head: 160, Body: 0);

    /// <summary>What a name under a fighter's feet would hide of others. His own eyes may come down to it in a leap.</summary>
    static readonly Worth nameWorth = new(Eyes: 1, Head: 1, Body: 1, Gear: .14f), filmWorth = nameWorth with { Gear = 0, Own = 0, Giants = .1f };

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

    /// <summary>The places that a life bar may take beside its usual one.</summary>
    static readonly (Vector2 Step, float Detour)[] barSteps =
    [
        .. from column in Enumerable.Range(-3, 7)
           from row in Enumerable.Range(-6, 12)
           let step = new Vector2(column * 18, row * 12)
           let detour = Detour(step)
           orderby detour
           select (step, detour),
    ];

    /// <summary>What lies on the layer for the player to take, and the name of a great skill. Texts keep off them.</summary>
    static readonly List<(SceneObject Thing, Rect Room)> things = [];

    /// <summary>Returns how far from its usual place a life bar is to stand, so that it lies neither on somebody's head nor on another bar or under a control.</summary>
    /// <param name="aside">Where it is to stand until now. It leaves only for a clearly better place.</param>
    public static Vector2 PlaceBar(HUDProgressBase bar, Vector2 aside, List<Rect> controls)
    {
        const float patience = 16;
        if (bar.Room(default) is not { } usual)
            return aside;
        var best = aside;
        var least = Detour(aside) + Worth(aside) - patience;
        foreach (var (step, detour) in barSteps)
        {
            if (detour >= least)
                break;
            if (detour + Worth(step) is var cost && cost < least)
                (best, least) = (step, cost);
        }
        foreach (ref readonly var seen in SeenFighter.All)
            if (ReferenceEquals(seen.Bar, bar) && seen.Head.Top - usual.Y is > Reach and var up && Detour(new(0, up)) + Worth(new(0, up)) < least)
                best = new(0, up);
        return best;

        float Worth(Vector2 step)
        {
            const float controlsWorth = 300, otherWorth = 120;
            const float below = 8;
            var beside = bar.HasName ? below : 100; // In a row with controls it would seem one of them.
            var room = Moved(usual, step);
            return barWorth.Of(room) + otherWorth * (HiddenBars(room, except: bar) + (HidesThing(room) ? 1 : 0))
                + (IsUnder(controls, new(room.X - beside, room.Y - below, room.Width + beside * 2, room.Height + below * 2)) ? controlsWorth : 0);
        }
    }

    /// <summary>How far up or down a life bar goes, unless it must clear its own fighter's antlers, which may be any height.</summary>
    const float Reach = 72;

    static float Detour(Vector2 step) => MathF.Abs(step.X) * 1.4f + Math.Min(MathF.Abs(step.Y), Reach);

    static Rect Moved(Rect room, Vector2 way) => room with { X = room.X + way.X, Y = room.Y + way.Y };

    /// <summary>Returns where the thing is to lie, near the wanted room, and keeps texts off it until it is taken away.</summary>
    public static Rect Lay(SceneObject thing, Rect wanted, List<Rect> controls)
    {
        var room = ClearOfFighters(wanted, controls);
        things.Add((thing, room));
        return room;
    }

    /// <summary>Keeps texts off this room until the thing is taken away. Those that are there go at once.</summary>
    internal static void Claim(SceneObject thing, Rect room)
    {
        things.Add((thing, room));
        Clear(room);
    }

    public static void TakeAway(SceneObject thing)
    {
        for (var i = things.Count - 1; i >= 0; i--)
            if (ReferenceEquals(things[i].Thing, thing))
                things.RemoveAt(i);
        if (ReferenceEquals(greatName.Thing, thing))
            greatName = default;
    }

    /// <summary>Returns the room near the wanted one that hides least of the fighters, and lies neither on a text nor under a control.</summary>
    public static Rect ClearOfFighters(Rect wanted, List<Rect> controls)
    {
        var worth = textWorth with { Body = textWorth.Head };
        var (best, least) = (wanted, float.PositiveInfinity);
        foreach (var (step, detour) in steps)
        {
            if (detour >= least)
                break;
            var room = Inside(Moved(wanted, step));
            var cost = detour + worth.Of(room);
            if (cost < least && !IsTaken(room, controls))
                (best, least) = (room, cost);
        }
        return best;
    }

    internal static bool HidesThing(Rect room)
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

    /// <summary>Moves a room that has drifted under a control the shortest way out.</summary>
    internal static Rect BesideControls(Rect room, List<Rect> controls)
    {
        const float gap = 6;
        foreach (var control in controls)
            if (control.Overlaps(room))
            {
                var (left, right, down, up) = (control.X - room.Right - gap, control.Right - room.X + gap, control.Y - room.Top - gap, control.Top - room.Y + gap);
                var (x, y) = (-left < right ? left : right, -down < up ? down : up);
                room = Moved(room, MathF.Abs(x) < MathF.Abs(y) ? new(x, 0) : new(0, y));
            }
        return room;
    }

    /// <summary>Whether the room lies wholly between the controls.</summary>
    internal static bool IsFree(Rect room, List<Rect> controls) => Inside(room) == room && !IsUnder(controls, room);

    /// <summary>How far down a room has to go to be inside the picture and clear of controls. Null if that is too far from its fighter.</summary>
    public static float? WayBelow(List<Rect> controls, Rect room)
    {
        const float farthest = 130, gap = 2;
        var way = Math.Max(0, room.Top + gap - App.Height / 2f);
        if (way > farthest)
            return null;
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

    /// <summary>Whether what belongs to one fighter would lie on the face of another here.</summary>
    internal static bool IsOnFace(Rect room, Character owner)
    {
        const float touch = .05f, most = .3f;
        foreach (ref readonly var seen in SeenFighter.All)
            if (!ReferenceEquals(seen.Fighter, owner) && seen.Head.Overlaps(room) && (Worth.Share(seen.Eyes, room) > touch || Worth.Share(seen.Head, room) > most))
                return true;
        return false;
    }

    /// <summary>Lifts a text over the names of fighters on which it would lie, and as far above them as they may rise until they are drawn.</summary>
    internal static Rect OverNames(Rect room)
    {
        const float gap = 18;
        foreach (ref readonly var seen in SeenFighter.All)
            if (seen.Bar is var bar && bar && bar.HasName && bar.RoomNow is { } name && name with { Height = name.Height + gap } is var kept
                && kept.Overlaps(room) && name.Top - room.Y < room.Height)
                room.Y = kept.Top;
        return room;
    }

    static float HiddenBars(Rect room, HUDProgressBase? except = null)
    {
        var hidden = 0f;
        foreach (ref readonly var seen in SeenFighter.All)
            if (seen.Bar is var bar && bar && !ReferenceEquals(bar, except) && bar.Room() is { } other)
                hidden += Worth.Share(other, room);
        return hidden;
    }

    /// <summary>How much of a fighter's name in this room would lie on others, their bars or under controls.</summary>
    /// <param name="isFilm">Whether it is written over a film, in which nobody leaps down to his own name.</param>
    internal static float HiddenByName(DisplayHUD owner, Rect room, List<Rect> controls, bool isFilm)
    {
        var fighter = SeenFighter.At(owner.target)?.Fighter;
        return IsUnder(controls, room) || HidesThing(room) || SeemsAnothers(room, fighter) ? 1 : (isFilm ? filmWorth : nameWorth).Of(room, fighter) + HiddenBars(room);
    }

    /// <summary>Whether a name would be taken for that of another here, because it is right above his head or under his feet.</summary>
    static bool SeemsAnothers(Rect name, Character? owner)
    {
        const float above = 36, below = 44;
        foreach (ref readonly var seen in SeenFighter.All)
            if (!ReferenceEquals(seen.Fighter, owner) && !seen.IsGiant && MathF.Abs(name.Center.X - seen.Whole.Center.X) < seen.Head.Width / 2
                && name.Center.Y > seen.Whole.Y - below && name.Center.Y < seen.Whole.Top + above)
                return true;
        return false;
    }

    /// <summary>
    /// How much a talk in this room would hide of the fighters. While the heroes march, the upper part of their room counts as a figure,
    /// because those who wait for them will soon stand there.
    /// </summary>
    internal static float HiddenByTalk(Rect room)
    {
        var hidden = new Worth(Eyes: 6, Head: 2.5f, Body: 1).Of(room);
        if (!MarchMode.IsMarching)
            return hidden;
        var march = FightFraming.FreePart;
        return hidden + Worth.Share(new(march.X - App.Width / 2f, march.Center.Y - App.Height / 2f, march.Width, march.Height / 2), room);
    }

    /// <summary>Where the camera sees a fighter, from his feet to the top of his head.</summary>
    internal static Rect FigureOf(CharacterRenderer body, Camera camera) => SeenFighter.Of(body.c, camera)?.Whole ?? default;

    /// <summary>Turns shares of the picture into pixels of the HUD layer.</summary>
    public static Rect OnLayer(Rect seen) =>
        new((seen.X - .5f) * App.Width, (seen.Y - .5f) * App.Height, seen.Width * App.Width, seen.Height * App.Height);

    /// <summary>The share of the picture's height above which the controls lie.</summary>
    public static float Ceiling => FightRoom.Shown is var room && room ? room.Ceiling : FightRoom.UsualCeiling;

    /// <summary>The same for texts. Where two teams meet on television, they rise over the heads of the rear up to the bars of both.</summary>
    internal static float TextCeiling => App.Television && ArenaSpawn.Ins ? Math.Max(Ceiling, .85f) : Ceiling;

    static float Floor => FightRoom.Shown is var room && room ? room.FloorNow : 0;

    internal static Rect Inside(Rect room) => room with
    {
        X = Math.Max(Edge - App.Width / 2f, Math.Min(room.X, App.Width / 2f - Edge - room.Width)),
        Y = Math.Clamp(room.Y, Math.Max(Edge, App.Height * Floor) - App.Height / 2f, App.Height * (TextCeiling - .5f) - room.Height),
    };
}
