namespace Game;

/// <summary>
/// Knows what lies on the HUD layer over a fight, and where it shows the fighters.
/// </summary>
static partial class HUDSpace
{
    const float Edge = 36;

    /// <summary>The detour that a thing makes rather than hide a whole part of a fighter.</summary>
    static readonly Worth thingWorth = new(Eyes: 1000, Head: 1000, Body: 1000, Gear: 130);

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

    /// <summary>What lies on the layer for the player to take, and the name of a great skill. Texts keep off them.</summary>
    static readonly List<(SceneObject Thing, Rect Room)> things = [];

    internal static Rect Moved(Rect room, Vector2 way) => room with { X = room.X + way.X, Y = room.Y + way.Y };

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

    /// <summary>Returns the room near the wanted one that hides least of the fighters, and lies neither on another thing nor under a control.</summary>
    public static Rect ClearOfFighters(Rect wanted, List<Rect> controls)
    {
        var (best, least) = (wanted, float.PositiveInfinity);
        foreach (var (step, detour) in steps)
        {
            if (detour >= least)
                break;
            var room = Inside(Moved(wanted, step));
            var cost = detour + thingWorth.Of(room);
            if (cost < least && !HidesThing(room) && !IsUnder(controls, room))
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

    /// <summary>Whether what belongs to one fighter would lie on the face of another here.</summary>
    internal static bool IsOnFace(Rect room, Character owner)
    {
        const float touch = .05f, most = .3f;
        foreach (ref readonly var seen in SeenFighter.All)
            if (!ReferenceEquals(seen.Fighter, owner) && seen.Head.Overlaps(room) && (Worth.Share(seen.Eyes, room) > touch || Worth.Share(seen.Head, room) > most))
                return true;
        return false;
    }

    /// <summary>How much a talk in this room would hide of the fighters.</summary>
    internal static float HiddenByTalk(Rect room) => new Worth(Eyes: 6, Head: 2.5f, Body: 1).Of(room);

    /// <summary>Where the layer shows a point in the fight.</summary>
    public static Vector2 PointOnLayer(Vector3 point) =>
        Camera.Main is var camera && camera && camera.WorldToViewport(point) is var seen ? new((seen.X - .5f) * App.Width, (seen.Y - .5f) * App.Height) : default;

    /// <summary>Turns shares of the picture into pixels of the HUD layer.</summary>
    public static Rect OnLayer(Rect seen) =>
        new((seen.X - .5f) * App.Width, (seen.Y - .5f) * App.Height, seen.Width * App.Width, seen.Height * App.Height);

    /// <summary>The share of the picture's height above which the controls lie.</summary>
    public static float Ceiling => FightRoom.Shown is var room && room ? room.Ceiling : FightRoom.UsualCeiling;

    /// <summary>The same for names and for who leaps. Where two teams meet on television, they rise over the heads of the rear up to the bars of both.</summary>
    internal static float TextCeiling => App.Television && ArenaSpawn.Ins ? Math.Max(Ceiling, .85f) : Ceiling;

    /// <summary>The same for numbers and words, which also rise over the far one of two teams in a high picture.</summary>
    static float Sky => ArenaSpawn.Ins && !App.Television ? Math.Max(Ceiling, .865f) : TextCeiling;

    static float Floor => FightRoom.Shown is var room && room ? room.FloorNow : 0;

    internal static Rect Inside(Rect room) => room with
    {
        X = Math.Max(Edge - App.Width / 2f, Math.Min(room.X, App.Width / 2f - Edge - room.Width)),
        Y = Math.Clamp(room.Y, Math.Max(Edge, App.Height * Floor) - App.Height / 2f, App.Height * (Sky - .5f) - room.Height),
    };
}
