namespace Game;

/// <summary>Where numbers and words stand that float up from a fighter.</summary>
static partial class HUDSpace
{
    /// <summary>All texts that can be seen, the oldest first.</summary>
    static readonly List<HUDText> texts = [];

    /// <summary>Whether nothing can be read over the fighters.</summary>
    public static bool IsSilent => texts.Count == 0;

    /// <param name="over">Only texts over this fighter count, or all.</param>
    public static bool Says(string words, DisplayHUD? over = null) => texts.Exists(text => text.txtHUD.Value == words && (!over || text.Owner == over));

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
    /// Returns what a new text will cover on its way up: over the fighter's head and life bar, or beside or under his head if that hides less. A giant's stands on
    /// his breast or else on his brow, because beside him it would seem to be for one of those round him. Null if the text is not to be shown.
    /// </summary>
    /// <param name="rise">How far above the fighter the middle of that is.</param>
    public static Rect? Reserve(HUDText text, DisplayHUD owner, Vector2 size, float rise)
    {
        const float gap = 14, aside = .7f, onChest = 1, onBrow = 4, atAnother = 3;
        Release(text); // It may have stood elsewhere before.
        if (text.givesWay && !IsSilent || !(Camera.Main is var camera && camera) || SeenFighter.Of(owner.Body.c, camera) is not { } seen)
            return null;
        var (best, least) = (default(Rect), float.PositiveInfinity);
        if (seen.IsGiant)
        {
            Weigh(new(seen.Face.Center.X, seen.Face.Y - size.Y / 2), 0);
            Weigh(new(seen.Face.Center.X, seen.Face.Top + size.Y / 2), onBrow);
        }
        else
        {
            var over = PointOnLayer(owner.Crown) + new Vector2(0, rise + (owner.mHPProgress is var bar && bar ? bar.Top : 0));
            var (way, beside) = ((seen.Head.Width + size.X) / 2 + gap, seen.Head.Center.Y);
            Weigh(over, 0);
            foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            {
                Weigh(over + new Vector2(side * aside * way, 0), 1);
                Weigh(new(seen.Head.Center.X + side * way, beside), 1.5f);
            }
            Weigh(new(seen.Head.Center.X, seen.Head.Y - size.Y / 2), onChest);
        }
        if (float.IsInfinity(least))
            return null;
        text.Room = best;
        texts.Add(text);
        return best;

        void Weigh(Vector2 at, float detour)
        {
            var room = ClearOfFaces(text, owner, new(at.X - size.X / 2, at.Y - size.Y / 2, size.X, size.Y));
            var cost = detour + textWorth.Of(room, owner.Body.c) + (room.Center - at).Length / size.Y
                + (SeemsAnothers(room.Center, seen) ? atAnother : 0);
            if (cost < least && !HidesThing(room))
                (best, least) = (room, cost);
        }
    }

    /// <summary>Whether a number here would seem to be another fighter's.</summary>
    static bool SeemsAnothers(Vector2 at, SeenFighter owner)
    {
        var own = Away(owner.Head);
        foreach (ref readonly var seen in SeenFighter.All)
            if (!ReferenceEquals(seen.Fighter, owner.Fighter) && (Away(seen.Head) < own || seen.IsGiant && seen.Wears(at)))
                return true;
        return false;

        float Away(Rect head) => (at - new Vector2(Math.Clamp(at.X, head.X, head.Right), Math.Clamp(at.Y, head.Y, head.Top))).Length;
    }

    /// <summary>What the text may not touch near the room where it is to stand.</summary>
    static readonly List<Rect> taken = [];

    /// <summary>
    /// Moves the room of a text into the picture, and as little as it takes off every face, life bar, control and older text. What belongs to a giant stays on him.
    /// </summary>
    internal static Rect ClearOfFaces(HUDText text, DisplayHUD owner, Rect wanted)
    {
        const float reach = 300;
        wanted = Inside(wanted);
        var near = new Rect(wanted.X - reach, wanted.Y - reach, wanted.Width + 2 * reach, wanted.Height + 2 * reach);
        SeenFighter? giant = null;
        taken.Clear();
        foreach (ref readonly var seen in SeenFighter.All)
        {
            var isOwner = ReferenceEquals(seen.Fighter, owner.Body.c);
            if (isOwner && seen.IsGiant)
                giant = seen;
            if (seen.Eyes.Width > 0)
                Keep(seen.IsGiant && !isOwner ? seen.Head : seen.Face);
            if (seen.Bar is var bar && bar && bar.Room is { } room)
                Keep(room);
        }
        foreach (var control in HUDText.Controls)
            Keep(control);
        for (var i = 0; i < texts.Count && !ReferenceEquals(texts[i], text); i++)
            Keep(texts[i].Room);
        if (!IsUnder(taken, wanted))
            return wanted;
        // The nearest free place touches the sides of what is in the way.
        var (best, least) = (wanted, float.PositiveInfinity);
        for (var column = -1; column < 2 * taken.Count; column++)
            for (var row = -1; row < 2 * taken.Count; row++)
            {
                var room = wanted with
                {
                    X = column < 0 ? wanted.X : column % 2 == 0 ? taken[column / 2].Right : taken[column / 2].X - wanted.Width,
                    Y = row < 0 ? wanted.Y : row % 2 == 0 ? taken[row / 2].Top : taken[row / 2].Y - wanted.Height,
                };
                var way = (room.Center - wanted.Center).Length;
                if (way < least && giant?.Wears(room.Center) != false && Inside(room) == room && !IsUnder(taken, room))
                    (best, least) = (room, way);
            }
        return best;

        void Keep(Rect room)
        {
            if (room.Overlaps(near))
                taken.Add(room);
        }
    }

    /// <summary>Takes away the texts in the room.</summary>
    static void Clear(Rect room)
    {
        for (var i = texts.Count - 1; i >= 0; i--)
            if (texts[i].Room.Overlaps(room))
                Pool.ReleaseHUD(texts[i].Object);
    }

    /// <summary>Takes away the words over a fighter that now stand in the sky.</summary>
    internal static void TakeBack(string words)
    {
        if (texts.Find(text => text.txtHUD.Value == words) is var said && said)
            Pool.ReleaseHUD(said.Object);
    }

    public static void Release(HUDText text) => texts.Remove(text);
}
