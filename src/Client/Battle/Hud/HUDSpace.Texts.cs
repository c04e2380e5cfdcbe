namespace Game;

/// <summary>Where numbers and words stand that float up from a fighter.</summary>
static partial class HUDSpace
{
    /// <summary>All texts that can be seen, the oldest first.</summary>
    static readonly List<HUDText> texts = [];

    /// <summary>Whether nothing can be read over the fighters.</summary>
    public static bool IsSilent => texts.Count == 0;

    public static bool Says(string words) => texts.Exists(text => text.txtHUD.Value == words);

    /// <summary>Whether anything can be read beside the number of this tally.</summary>
    public static bool HasOthers(HUDTally tally) => texts.Count > (tally.IsSeen ? 1 : 0);

    /// <summary>
    /// Returns what a new text will cover on its way up: over the fighter's head and life bar, or beside a giant's face. Null if it is
    /// not to be shown.
    /// </summary>
    /// <param name="rise">How far above the fighter the middle of that is.</param>
    public static Rect? Reserve(HUDText text, DisplayHUD owner, Vector2 size, float rise)
    {
        if (text.givesWay && !IsSilent)
            return null;
        var at = owner.Body.IsGiant ? BesideFace(owner, size, text.Tally?.By)
            : PointOnLayer(owner.Crown) + new Vector2(0, rise + (owner.mHPProgress is var bar && bar ? bar.Top : 0));
        var room = OnOlder(text, new(at.X - size.X / 2, at.Y - size.Y / 2, size.X, size.Y));
        if (HidesThing(room))
            return null;
        text.Room = room;
        texts.Add(text);
        return room;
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

    /// <summary>A giant is so tall that one looks at his face rather than up to what floats over him, and there at the side from which he is struck.</summary>
    static Vector2 BesideFace(DisplayHUD giant, Vector2 size, Character? striker)
    {
        const float temple = .9f;
        if (!(Camera.Main is var camera && camera))
            return default;
        var eyes = OnLayer(giant.FeaturesIn(camera));
        var isRight = striker && Vector3.Dot(giant.Body.FlankTowards(striker!.characterRenderer), camera.Place.Right) > 0;
        var way = eyes.Width * temple + size.X / 2;
        return new(eyes.Center.X + (isRight ? way : -way), eyes.Top + size.Y / 2);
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
