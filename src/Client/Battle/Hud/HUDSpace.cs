namespace Game;

/// <summary>
/// Shares out the HUD layer among life bars and floating texts, so that they cover neither each other nor the fighters' heads and names, and
/// do not lie under controls.
/// </summary>
static partial class HUDSpace
{
    const float Edge = 16;

    /// <summary>Upright, controls stand along both edges.</summary>
    static float Margin => App.Television ? Edge : 100;

    /// <summary>The detour that a text makes rather than hide a whole part of a fighter, and rather than touch a head at all.</summary>
    static readonly Worth textWorth = new(Eyes: 1000, Head: 1000, Body: 260, Gear: 130), headWorth = new(Eyes: 1, Head: 1, Body: 0);

    /// <summary>The same for a life bar, which rather lies on its own fighter's hair than on another's eyes.</summary>
    static readonly Worth barWorth = new(Eyes: 400, Head: 160, Body: 0);

    /// <summary>What a name under a fighter's feet would hide of others. His own eyes may come down to it in a leap.</summary>
    static readonly Worth nameWorth = new(Eyes: 1, Head: 1, Body: 1), filmWorth = nameWorth with { Own = 0 };

    /// <summary>The detour of a text round a whole life bar, and rather than touch a bar or a name at all, which neither could be read then.</summary>
    const float BarWorth = 350, TouchWorth = 90;

    /// <summary>The gap between a text and its fighter's head. Farther off it would seem another's.</summary>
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

    static readonly List<(HUDText Text, Rect Room)> taken = [];

    /// <summary>What lies on the layer for the player to take, and the name of a great skill. Texts keep off them.</summary>
    static readonly List<(SceneObject Thing, Rect Room)> things = [];

    /// <summary>Where the next text of a boss goes: -1 to the left of his head, 1 to the right.</summary>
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
    /// Returns the room that is near the wanted one and hides little of the fighters. If other texts leave none, the new text replaces those in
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
        var owner = SeenFighter.At(head);
        if (owner is { IsGiant: true } giant)
            wanted = BesideHead(giant.Head, wanted);
        var best = FindRoom(text, owner, wanted, controls);
        if (best is null && !text.givesWay)
            best = MakeRoom(FindRoom(text, owner, wanted, controls, replaces: true) ?? wanted);
        if (best is { } found)
            taken.Add((text, found));
        return best;
    }

    /// <summary>
    /// A boss is so tall that nobody would look up to what floats over him. His texts fly off to both sides of his head in turn, or all to one if the
    /// picture ends on the other.
    /// </summary>
    static Rect BesideHead(Rect head, Rect wanted)
    {
        side = -side;
        if (Inside(Beside()).X != Beside().X)
            side = -side;
        return Beside();

        Rect Beside() => wanted with { X = head.Center.X + side * ((head.Width + wanted.Width) / 2 + WidestGap) - wanted.Width / 2, Y = head.Center.Y - wanted.Height / 2 };
    }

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
        return best;

        float Worth(Vector2 step)
        {
            const float controlsWorth = 300, otherWorth = 120;
            // In a row with controls it would seem one of them.
            const float beside = 100, below = 8;
            var room = Moved(usual, step);
            return barWorth.Of(room) + otherWorth * (HiddenBars(room, except: bar) + (HidesThing(room) ? 1 : 0))
                + (IsUnder(controls, new(room.X - beside, room.Y - below, room.Width + beside * 2, room.Height + below * 2)) ? controlsWorth : 0);
        }
    }

    static float Detour(Vector2 step) => MathF.Abs(step.X) * 1.4f + MathF.Abs(step.Y);

    static Rect Moved(Rect room, Vector2 way) => room with { X = room.X + way.X, Y = room.Y + way.Y };

    /// <param name="replaces">Whether the text may take the room of others.</param>
    static Rect? FindRoom(HUDText text, SeenFighter? owner, Rect wanted, List<Rect> controls, bool replaces = false)
    {
        Rect? best = null;
        var least = float.PositiveInfinity;
        foreach (var (step, detour) in steps)
        {
            if (detour >= least)
                break;
            var room = Inside(AtHead(owner, Moved(wanted, step)));
            var bar = HiddenBars(room);
            var cost = detour + textWorth.Of(room, owner?.Fighter) + bar * BarWorth + (bar > 0 ? TouchWorth : 0);
            if (cost >= least || text.givesWay && headWorth.Of(room) > 0 || (replaces ? HidesThing(room) || IsUnder(controls, room) : IsTaken(room, controls, text)))
                continue;
            best = room;
            least = cost;
        }
        return best;
    }

    static Rect AtHead(SeenFighter? owner, Rect room)
    {
        if (owner is not { Head: var head } seen)
            return room;
        var y = Math.Clamp(room.Y, head.Y, head.Top + Highest);
        if (seen.IsGiant) // He stands alone, and what he wears behind him may be much wider than his head.
            return room with { X = Math.Clamp(room.X, Math.Min(head.X, seen.Gear.X) - WidestGap - room.Width, Math.Max(head.Right, seen.Gear.Right) + WidestGap), Y = y };
        var gap = y < head.Top ? WidestGap : -Math.Min(room.Width, head.Width) * Above;
        return room with { X = Math.Clamp(room.X, head.X - gap - room.Width, head.Right + gap), Y = y };
    }

    /// <summary>How far aside a text should be, so that it leaves the heads, the names and the other texts that have come into its way.</summary>
    /// <param name="way">How far its fighter has taken it along.</param>
    /// <param name="aside">How far aside it was to be until now.</param>
    public static Vector2 OffHeads(HUDText text, Place? head, Vector2 way, Vector2 aside, List<Rect> controls)
    {
        const float bearable = .1f, crossing = .2f;
        for (var i = 0; i < taken.Count; i++)
        {
            var (one, reserved) = taken[i];
            if (!ReferenceEquals(one, text))
                continue;
            var home = Moved(reserved, way);
            var room = Moved(home, aside);
            var now = Now(text, reserved);
            text.IsInTheWay = headWorth.Of(now) > crossing || text.Tally is null && HiddenBars(now) > crossing;
            if ((headWorth.Of(room) > bearable || HiddenBars(room) > bearable || IsHeld(room, i)) && FindRoom(text, SeenFighter.At(head), home, controls) is { } free)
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
        var room = ClearOfFighters(wanted, controls);
        things.Add((thing, room));
        return room;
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
    static Rect Now(HUDText text, Rect room) => Moved(room, text.Drift);

    /// <summary>Whether a text that goes along with its fighter so far stays in the picture, and clear of the others and of controls.</summary>
    public static bool CanDrift(HUDText text, Vector2 drift, List<Rect> controls)
    {
        var room = default(Rect);
        foreach (var (one, reserved) in taken)
            if (ReferenceEquals(one, text))
                room = Moved(reserved, drift);
        return Inside(room) == room && !IsTaken(room, controls, text);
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
    internal static float HiddenByName(DisplayHUD owner, Rect room, List<Rect> controls, bool isFilm) => IsUnder(controls, room) || HidesThing(room) ? 1
        : (isFilm ? filmWorth : nameWorth).Of(room, SeenFighter.At(owner.target)?.Fighter) + HiddenBars(room);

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

    static float Floor => FightRoom.Shown is var room && room ? room.Floor : 0;

    static Rect Inside(Rect room) => room with
    {
        X = Math.Max(Margin - App.Width / 2f, Math.Min(room.X, App.Width / 2f - Margin - room.Width)),
        Y = Math.Clamp(room.Y, Math.Max(Edge, App.Height * Floor) - App.Height / 2f, App.Height * (Ceiling - .5f) - room.Height),
    };
}
