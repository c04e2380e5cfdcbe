namespace Game;

/// <summary>Where numbers and words stand that float up from a fighter.</summary>
static partial class HUDSpace
{
    /// <summary>All texts that can be seen, the oldest first.</summary>
    static readonly List<HUDText> texts = [];

    /// <summary>Whether nothing can be read over the fighters.</summary>
    public static bool IsSilent => texts.Count == 0;

    public static bool Says(string words) => texts.Exists(text => text.txtHUD.Value == words);

    /// <summary>Whether another number is at least as large as this one would be.</summary>
    public static bool IsOutshone(HUDTally tally, int size)
    {
        foreach (var text in texts)
            if (text.Tally is { } other && other != tally && text.txtHUD.Size >= size)
                return true;
        return false;
    }

    /// <summary>What it is worth that a text hides nobody, in steps of the places at its fighter.</summary>
    static readonly Worth textWorth = new(Eyes: 12, Head: 6, Body: 2.5f, Giants: .1f);

    /// <summary>
    /// Returns what a new text will cover on its way up: a number beside the fighter's face, on the side where nobody stands, and words over his head and life
    /// bar, or the other way round if that hides less. A giant is so tall that one looks at his face rather than up to what floats over him. Null if the text is
    /// not to be shown.
    /// </summary>
    /// <param name="rise">How far above the fighter the middle of that is.</param>
    public static Rect? Reserve(HUDText text, DisplayHUD owner, Vector2 size, float rise)
    {
        const float temple = 1.2f, gap = 14, aside = .7f, underButtons = 8, atAnother = 1.5f;
        if (text.givesWay && !IsSilent || !(Camera.Main is var camera && camera) || SeenFighter.Of(owner.Body.c, camera!) is not { } seen)
            return null;
        var (best, least) = (default(Rect), float.PositiveInfinity);
        var controls = HUDText.Controls;
        if (owner.Body.IsGiant)
        {
            var eyes = OnLayer(owner.FeaturesIn(camera!));
            foreach (var side in (ReadOnlySpan<int>)[-1, 1])
                Weigh(new(eyes.Center.X + side * (eyes.Width * temple + size.X / 2), eyes.Top + size.Y / 2), 0);
        }
        else
        {
            var over = PointOnLayer(owner.Crown) + new Vector2(0, rise + (owner.mHPProgress is var bar && bar ? bar.Top : 0));
            var (way, beside) = ((seen.Head.Width + size.X) / 2 + gap, seen.Head.Center.Y);
            Weigh(over, text.Tally is { } ? 1.5f : 0);
            foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            {
                Weigh(over + new Vector2(side * aside * way, 0), 1);
                Weigh(new(seen.Head.Center.X + side * way, beside), text.Tally is { } ? 0 : 1.5f);
            }
        }
        if (float.IsInfinity(least))
            return null;
        text.Room = best;
        texts.Add(text);
        return best;

        void Weigh(Vector2 at, float detour)
        {
            var room = OnOlder(text, new(at.X - size.X / 2, at.Y - size.Y / 2, size.X, size.Y));
            var cost = detour + textWorth.Of(room, owner.Body.c) + (room.Center - at).Length / size.Y + (IsUnder(controls, room) ? underButtons : 0)
                + (text.Tally is { } && IsNearerToAnother(room.Center, seen) ? atAnother : 0);
            if (cost < least && !HidesThing(room))
                (best, least) = (room, cost);
        }
    }

    /// <summary>Whether a number here would seem to be another fighter's.</summary>
    static bool IsNearerToAnother(Vector2 at, SeenFighter owner)
    {
        var own = (at - owner.Head.Center).Length;
        foreach (ref readonly var seen in SeenFighter.All)
            if (!ReferenceEquals(seen.Fighter, owner.Fighter) && (at - seen.Head.Center).Length < own)
                return true;
        return false;
    }

    /// <summary>Moves the room of a text into the picture, and up on the older texts in its way.</summary>
    internal static Rect OnOlder(HUDText text, Rect room)
    {
        room = Inside(room);
        for (var i = 0; i < texts.Count && !ReferenceEquals(texts[i], text); i++)
            if (texts[i].Room.Overlaps(room))
                (room.Y, i) = (texts[i].Room.Top, -1); // Another one may lie there.
        return room;
    }

    /// <summary>Takes away the texts in the room.</summary>
    static void Clear(Rect room)
    {
        for (var i = texts.Count - 1; i >= 0; i--)
            if (texts[i].Room.Overlaps(room))
                Pool.ReleaseHUD(texts[i].Object);
    }

    public static void Release(HUDText text) => texts.Remove(text);
}
