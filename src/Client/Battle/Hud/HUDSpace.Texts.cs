namespace Game;

/// <summary>Where numbers and words stand that float up from a fighter.</summary>
static partial class HUDSpace
{
    /// <summary>All texts that can be seen, the oldest first. The younger ones give way.</summary>
    static readonly List<HUDText> texts = [];

    /// <summary>
    /// The places at a fighter, the best first, with what each must be better by than the first one: over his head, where a text may also lean to a side or
    /// stand on an older one, beside it, and on his body if nothing else is left. Everywhere else a text would seem to be another's.
    /// </summary>
    static readonly (Spot Spot, float Detour)[] spots =
    [
        (Spot.Over, 0), (Spot.OverRight, 8), (Spot.OverLeft, 8), (Spot.Right, 16), (Spot.Left, 16), (Spot.Higher, 30), (Spot.Body, 90),
    ];

    /// <summary>
    /// The same for a number. It springs up at one of his temples, over his own hair, so that it is his however close others stand. Over his head it is left to
    /// who stands between two others.
    /// </summary>
    static readonly (Spot Spot, float Detour)[] numberSpots = [(Spot.Right, 0), (Spot.Left, 0), (Spot.Over, 45)];

    /// <summary>Duellists have the air over their heads for themselves, and fill the picture to its sides.</summary>
    static readonly (Spot Spot, float Detour)[] duelSpots = [(Spot.Over, 0), (Spot.Right, 45), (Spot.Left, 45)];

    /// <summary>A boss is so tall that one looks at his head rather than up to what floats over him.</summary>
    static readonly (Spot Spot, float Detour)[] giantSpots = [(Spot.Right, 0), (Spot.Left, 0), (Spot.Over, 12), (Spot.Body, 40)];

    /// <summary>Where a text stands at its fighter.</summary>
    internal enum Spot { None, Over, OverRight, OverLeft, Higher, Right, Left, Body }

    /// <summary>Whether nothing can be read over the fighters.</summary>
    public static bool IsSilent => texts.Count == 0;

    /// <summary>How many texts there are beside the number of this tally.</summary>
    public static int CountOthers(HUDTally tally)
    {
        var count = 0;
        foreach (var text in texts)
            if (!ReferenceEquals(text.Tally, tally))
                count++;
        return count;
    }

    /// <summary>The size from which on a number is a large one.</summary>
    internal const int Large = 74;

    /// <summary>The size of a number that isn't small.</summary>
    internal const int Middling = 54;

    /// <summary>Whether another large number can be read now.</summary>
    public static bool HasLargeNumber(HUDTally tally, int size) => texts.Exists(text => text.Tally is not null && !ReferenceEquals(text.Tally, tally) && text.txtHUD.Size >= size);

    public static bool Says(string words) => texts.Exists(text => text.txtHUD.Value == words);

    /// <summary>Returns the room for a new text, which replaces those in its way if others leave none. Null if it is not to be shown.</summary>
    /// <param name="head">The point over its fighter's head.</param>
    /// <param name="size">What it takes on its whole way.</param>
    /// <param name="controls">They would hide the text.</param>
    public static Rect? Reserve(HUDText text, Place head, Vector2 size, List<Rect> controls)
    {
        // Whatever strikes a whole team would write as many numbers as there are fighters. A word is only read where it stands alone.
        var many = text.Tally is null ? 1 : 2;
        const float bearable = 30, worst = 105, worstLeading = 300, smaller = .72f, worthIt = 15;
        if (text.givesWay && texts.Count >= many || SeenFighter.At(head) is not { } owner)
            return null;
        var (spot, room, fault) = FindRoom(text, owner, size, controls, replaces: false);
        if (spot == Spot.None && !text.givesWay)
            (spot, room, fault) = FindRoom(text, owner, size, controls, replaces: true);
        // In its full size a large number would seem another's here, or hide him.
        if (text.Tally is not null && text.txtHUD.Size >= Middling && fault > bearable && FindRoom(text, owner, size * smaller, controls, replaces: false) is var narrow && narrow.Fault < fault - worthIt)
            (spot, room, fault) = narrow;
        if (spot == Spot.None || text.givesWay && fault > bearable || text.Tally is not null && !owner.IsGiant && fault > (text.Leads ? worstLeading : worst))
            return null;
        Clear(room);
        for (var i = texts.Count - 1; i >= 0; i--) // Two numbers of a kind at one fighter would seem to be for one blow.
            if (IsFormer(texts[i], text))
                Pool.ReleaseHUD(texts[i].Object);
        (text.Spot, text.Room) = (spot, room);
        texts.Add(text);
        return room;
    }

    /// <param name="replaces">Whether the text may take the room of others.</param>
    static (Spot Spot, Rect Room, float Fault) FindRoom(HUDText text, in SeenFighter owner, Vector2 size, List<Rect> controls, bool replaces)
    {
        const float pushed = 1, patience = 28;
        var former = Spot.None; // The next number at a fighter comes where one already looks.
        foreach (var other in texts)
            if (IsFormer(other, text))
                former = other.Spot;
        var best = (Spot: Spot.None, Room: default(Rect), Fault: float.PositiveInfinity);
        foreach (var (spot, detour) in SpotsAt(owner, text))
        {
            // All strike the world boss without a pause, and his body would never be seen.
            if (spot == Spot.Body && owner.IsGiant && GameModeFakeWorldBoss.Ins is { })
                continue;
            var fault = detour + FromBlow(text, owner, spot) - (spot == former ? patience : 0);
            if (fault >= best.Fault)
                continue;
            var usual = RoomAt(owner, spot, size, text.LeastFit);
            if (spot == Spot.Higher)
                usual = OnOlder(usual, text);
            var room = Inside(usual);
            if ((fault += Fault(room, owner) + Vector2.Distance(room.Center, usual.Center) * pushed) < best.Fault && !HidesThing(room) && !IsUnder(controls, room) && (replaces || !IsHeld(room, text)))
                best = (spot, room, fault);
        }
        return best;
    }

    static (Spot Spot, float Detour)[] SpotsAt(in SeenFighter owner, HUDText text) => owner.IsGiant ? giantSpots : text.Tally is null ? spots : NumberSpots;

    static (Spot Spot, float Detour)[] NumberSpots => GameModeGlory.Ins is { } ? duelSpots : numberSpots;

    /// <summary>What makes a place worse at a giant's other side, far from the blow of which the number tells.</summary>
    static float FromBlow(HUDText text, in SeenFighter owner, Spot spot)
    {
        const float far = 90;
        var (camera, striker) = (Camera.Main, text.Tally?.By);
        if (!owner.IsGiant || spot is not (Spot.Right or Spot.Left) || !camera || !striker)
            return 0;
        var isRight = Vector3.Dot(owner.Fighter.characterRenderer.FlankTowards(striker.characterRenderer), camera.Place.Right) > 0;
        return isRight == (spot == Spot.Right) ? 0 : far;
    }

    /// <summary>
    /// Returns where a number is to be now that its fighter has been thrown about or others have come. It changes to his other temple only if it is clearly
    /// better there. Null if it just goes with him.
    /// </summary>
    internal static Rect? Follow(HUDText text, Place head, Vector2 size)
    {
        const float patience = 110, taken = 400;
        if (text.Tally is null || SeenFighter.At(head) is not { } owner || owner.Eyes == default)
            return null;
        var (best, least) = (default(Rect), float.PositiveInfinity);
        var now = text.Spot;
        foreach (var (spot, detour) in NumberSpots)
        {
            var usual = RoomAt(owner, spot, size, text.LeastFit);
            var room = Inside(usual);
            var fault = detour + FromBlow(text, owner, spot) + (spot == now ? 0 : patience) + Fault(room, owner) + Vector2.Distance(room.Center, usual.Center)
                + (IsHeld(room, text) || IsUnder(HUDText.Controls, room) ? taken : 0);
            if (fault < least)
                (best, least, text.Spot) = (room, fault, spot);
        }
        return best;
    }

    /// <param name="smallest">The share of its size that the text needs.</param>
    static Rect RoomAt(in SeenFighter owner, Spot spot, Vector2 size, float smallest)
    {
        const float gap = 3, overBar = 11, overName = 18, lean = .3f, broadest = 1.2f, beard = .45f, aside = .9f, up = .55f;
        var (head, body) = (owner.Head, owner.Body);
        var (x, y) = (head.Center.X - size.X / 2, head.Center.Y - size.Y / 2);
        if (owner.Eyes is { Height: > 0 } eyes && spot is Spot.Right or Spot.Left)
        {
            var temple = eyes.Center + new Vector2(spot == Spot.Right ? eyes.Width : -eyes.Width, eyes.Height) * new Vector2(aside, up);
            return new(spot == Spot.Right ? temple.X : temple.X - size.X, temple.Y, size.X, size.Y);
        }
        switch (spot)
        {
            case Spot.Right:
                return new(head.Right + gap, y, size.X, size.Y);
            case Spot.Left:
                return new(head.X - gap - size.X, y, size.X, size.Y);
            case Spot.Body:
                size *= Math.Clamp(body.Width * broadest / size.X, smallest, 1);
                var chin = owner.Eyes == default ? head.Y : owner.Eyes.Y - owner.Eyes.Height * beard;
                return new(body.Center.X - size.X / 2, chin - size.Y, size.X, size.Y);
        }
        if (spot is Spot.OverRight or Spot.OverLeft)
            x = spot == Spot.OverRight ? head.Center.X - lean * head.Width : head.Center.X + lean * head.Width - size.X;
        var room = new Rect(x, head.Top + gap, size.X, size.Y);
        return owner.Bar is var bar && bar && bar.Room() is { } shown && shown.Overlaps(room)
            ? room with { Y = shown.Top + (bar.HasName ? overName : overBar) } : room; // A name follows each jerk of the head, and a text only slowly.
    }

    /// <summary>Lifts a room over the older texts on which it would lie.</summary>
    static Rect OnOlder(Rect room, HUDText text)
    {
        const float gap = 2;
        for (var i = 0; i < texts.Count && !ReferenceEquals(texts[i], text); i++)
            if (texts[i].Room.Overlaps(room) && !IsFormer(texts[i], text))
                (room.Y, i) = (texts[i].Room.Top + gap, -1);
        return room;
    }

    /// <summary>What a text would hide of others' heads, its own fighter's face and bars here, and how many pixels are missing until it is clearly nearer to its own fighter than to another or his ring.</summary>
    static float Fault(Rect room, in SeenFighter owner)
    {
        const float head = 480, trunk = 70, bar = 60, clear = 26, ring = .14f;
        var (other, hidden) = (float.PositiveInfinity, 0f);
        foreach (ref readonly var seen in SeenFighter.All)
            if (!ReferenceEquals(seen.Fighter, owner.Fighter) && seen.Whole is var body)
            {
                other = Math.Min(other, Gap(room, body with { Y = body.Y - body.Height * ring, Height = body.Height * (1 + ring) }));
                hidden += Worth.Share(seen.Body, room);
            }
        return head * (headWorth.Of(room, owner.Fighter) + Worth.Share(owner.Eyes, room)) + trunk * hidden + bar * HiddenBars(room) + Math.Max(0, Gap(room, owner.Whole) + clear - other);
    }

    /// <summary>The pixels between two rooms. Below 0 if they overlap.</summary>
    static float Gap(Rect a, Rect b) => MathF.Max(MathF.Max(a.X - b.Right, b.X - a.Right), MathF.Max(a.Y - b.Top, b.Y - a.Top));

    /// <summary>
    /// Whether a text older than this one is in the room. The younger one leaves, or both would dodge each other for ever. Only a number drives out words.
    /// </summary>
    static bool IsHeld(Rect room, HUDText text)
    {
        foreach (var other in texts)
        {
            if (ReferenceEquals(other, text))
                return false;
            if (other.Room.Overlaps(room) && (text.Tally is null || other.Tally is not null) && !IsFormer(other, text))
                return true;
        }
        return false;
    }

    /// <summary>Whether its words would be drawn over those of an older text.</summary>
    internal static bool CrossesOlder(HUDText text)
    {
        var room = text.Drawn;
        foreach (var other in texts)
        {
            if (ReferenceEquals(other, text))
                return false;
            if (other.Drawn is { Height: > 0 } taken && taken.Overlaps(room))
                return true;
        }
        return false;
    }

    /// <summary>Whether this is the number of the same fighter's former moment.</summary>
    static bool IsFormer(HUDText text, HUDText next) => next.Tally is not null && ReferenceEquals(text.Tally, next.Tally);

    /// <summary>Takes away the texts in the room.</summary>
    static void Clear(Rect room)
    {
        for (var i = texts.Count - 1; i >= 0; i--)
            if (texts[i].Room.Overlaps(room))
                Pool.ReleaseHUD(texts[i].Object);
    }

    /// <summary>Lifts the texts that would be drawn on a name, which has just come to its place in this frame.</summary>
    internal static void KeepOffName(Rect name)
    {
        const float gap = 4;
        foreach (var text in texts)
            if (text.Drawn is var room && room.Overlaps(name))
                text.Evade(new(0, name.Top + gap - room.Y));
    }

    /// <summary>Moves the texts aside that would be drawn on a face, the shortest way.</summary>
    internal static void KeepOffFace(DisplayHUD fighter)
    {
        const float beside = .3f, gap = 4;
        if (texts.Count == 0 || !(Camera.Main is var camera && camera) || OnLayer(fighter.FeaturesIn(camera)) is not { Height: > 0 } face)
            return;
        face = new(face.X - face.Width * beside, face.Y, face.Width * (1 + 2 * beside), face.Height);
        foreach (var text in texts)
            if (text.Drawn is var room && room.Overlaps(face))
                text.Evade(new(room.Center.X < face.Center.X ? face.X - gap - room.Right : face.Right + gap - room.X, 0));
    }

    public static void Release(HUDText text) => texts.Remove(text);

    static bool IsTaken(Rect room, List<Rect> controls) => texts.Exists(text => text.Room.Overlaps(room)) || HidesThing(room) || IsUnder(controls, room);
}
