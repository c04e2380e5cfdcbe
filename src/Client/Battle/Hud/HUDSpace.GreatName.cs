namespace Game;

/// <summary>Where the name of a great skill stands.</summary>
static partial class HUDSpace
{
    /// <summary>The way that it goes rather than hide a whole part of a fighter. Of its caster it hides nothing if there is any other room.</summary>
    static readonly Worth greatWorth = new(Eyes: 9000, Head: 9000, Body: 6000, Gear: 900);

    /// <summary>The gap between it and its caster, who leans forwards as he casts, and the detour for each pixel that it is farther from him or nearer.</summary>
    const float NameGap = 36, Farther = 3, Nearer = 12;

    static (SceneObject? Thing, Rect Room, CharacterCom? Caster) greatName;

    /// <summary>All the room that its caster has taken meanwhile or may soon take. Many swing to and fro, and the name would have to leave again.</summary>
    static Rect reach;

    /// <summary>How many times in a row somebody was found under it. Who only leaps past drives it nowhere.</summary>
    static int crossed;

    /// <summary>Where it stands.</summary>
    public static Rect? GreatName => greatName.Thing ? greatName.Room : null;

    /// <summary>
    /// Returns where the name of a great skill hides no fighter, its own among them, as near to him as it can: in a line, or in a column, and smaller
    /// where there is no room. Texts keep off it until it is taken away, and fighters leave it (<see cref="Crowd"/>).
    /// </summary>
    /// <param name="line">Its usual size in a line.</param>
    public static Rect LayName(SceneObject name, CharacterCom caster, Vector2 line, List<Rect> controls)
    {
        const float usual = .84f, smaller = .78f, bearable = 200;
        line *= usual;
        var figure = Camera.Main is var camera && camera ? FigureOf(caster.characterRenderer, camera) : default;
        reach = Swinging(figure);
        var (best, least) = (Inside(new(figure.Center.X - line.X / 2, figure.Y - line.Y, line.X, line.Y)), float.PositiveInfinity);
        TryNameRooms([line, new(line.Y, line.X)], figure.Center, figure, controls, ref best, ref least);
        if (least - Vector2.Distance(best.Center, figure.Center) > bearable)
            TryNameRooms([line * smaller, new Vector2(line.Y, line.X) * smaller], figure.Center, figure, controls, ref best, ref least);
        things.Add((name, best));
        (greatName, crossed) = ((name, best, caster), 0);
        Clear(best);
        return best;
    }

    /// <summary>
    /// Returns where the name of a great skill is to stand now. It would be hard to read if it fled from everybody: most make room for it. But as the view
    /// turns to its caster, a boss, somebody's face or he himself may come under it. A line that finds no other place becomes a column, and a column a line.
    /// </summary>
    public static Rect OffFighters(SceneObject name, List<Rect> controls)
    {
        const float patience = 900;
        const int lasting = 3;
        var room = greatName.Room;
        if (!ReferenceEquals(greatName.Thing, name) || !greatName.Caster || !Camera.Main)
            return room;
        var figure = FigureOf(greatName.Caster.characterRenderer, Camera.Main);
        reach = SeenFighter.Around(reach, figure);
        var (best, least) = (room, greatWorth.Of(room) + Misplaced(room, figure));
        crossed = least > patience ? crossed + 1 : 0;
        if (crossed < lasting)
            return room;
        crossed = 0;
        TryNameRooms([room.Size], room.Center, figure, controls, ref best, ref least);
        if (HiddenByGreat(best) > patience)
            TryNameRooms([new(room.Height, room.Width)], room.Center, figure, controls, ref best, ref least);
        for (var i = 0; i < things.Count; i++)
            if (ReferenceEquals(things[i].Thing, name))
                things[i] = (name, best);
        greatName.Room = best;
        Clear(best);
        return best;
    }

    static void TryNameRooms(ReadOnlySpan<Vector2> sizes, Vector2 near, Rect figure, List<Rect> controls, ref Rect best, ref float least)
    {
        const int step = 30;
        const float shaded = 6;
        var floor = FightFraming.FreePart.Y - App.Height / 2f; // Below it, pages darken the picture behind their controls.
        foreach (var size in sizes)
            for (var x = -App.Width / 2; x < App.Width / 2; x += step)
                for (var y = -App.Height / 2; y < App.Height / 2; y += step)
                {
                    var room = new Rect(x, y, size.X, size.Y);
                    var detour = Vector2.Distance(room.Center, near) + shaded * Math.Max(0, floor - y) + Misplaced(room, figure);
                    if (detour < least && Inside(room) == room && !IsUnder(controls, room) && detour + HiddenByGreat(room) is var cost && cost < least)
                        (best, least) = (room, cost);
                }
    }

    /// <summary>Its brush stroke needs some air, and a fighter always moves a little. A giant sways, and makes room for nobody.</summary>
    static float HiddenByGreat(Rect room)
    {
        const float air = 18;
        room = new(room.X - air, room.Y - air, room.Width + 2 * air, room.Height + 2 * air);
        var swung = Worth.Share(reach, room);
        foreach (ref readonly var seen in SeenFighter.All)
            if (seen.IsGiant)
                swung += Worth.Share(Swinging(seen.Whole), room);
        return greatWorth.Of(room) + greatWorth.Body * swung;
    }

    static Rect Swinging(Rect figure)
    {
        const float aside = .45f;
        return figure with { X = figure.X - aside * figure.Width, Width = (1 + 2 * aside) * figure.Width };
    }

    static float Misplaced(Rect room, Rect figure)
    {
        var gap = MathF.Max(MathF.Max(room.X - figure.Right, figure.X - room.Right), MathF.Max(room.Y - figure.Top, figure.Y - room.Top));
        return gap > NameGap ? Farther * (gap - NameGap) : Nearer * (NameGap - gap);
    }
}
