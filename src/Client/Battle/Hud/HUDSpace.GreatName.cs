namespace Game;

/// <summary>Where the name of a great skill stands.</summary>
static partial class HUDSpace
{
    /// <summary>What it would hide of others, who make room for it, and of those who don't: its caster and giants.</summary>
    static readonly Worth greatWorth = new(Eyes: 1.2f, Head: 1.4f, Body: .35f);
    const float Caster = 2.4f, Giant = 1.5f;

    /// <summary>
    /// The places, in breadths and heights of the name: before its caster's feet or on them, where it may also stand a little aside or lower, or else over his headdress.
    /// </summary>
    static readonly (float Aside, float Lower, bool IsAbove, float Detour)[] namePlaces =
    [
        .. from aside in (float[])[0, .3f, -.3f, .6f, -.6f, .9f, -.9f]
           from lower in (float[])[0, -.5f, -1, .5f]
           select (aside, lower, false, MathF.Abs(aside) * .6f + MathF.Abs(lower) * .3f),
        (0, 0, true, .5f), (.4f, 0, true, .7f), (-.4f, 0, true, .7f),
    ];

    static (SceneObject? Thing, Rect Room, CharacterCom? Caster, float Aside, float Lower, bool IsAbove) greatName;

    /// <summary>Where it stands.</summary>
    public static Rect? GreatName => greatName.Thing ? greatName.Room : null;

    /// <summary>
    /// Returns where the name of a great skill is to stand at its caster. Texts keep off it until it is taken away, and fighters leave it
    /// (<see cref="Crowd"/>).
    /// </summary>
    public static Rect LayName(SceneObject name, CharacterCom caster, Vector2 size, List<Rect> controls)
    {
        ChooseRoom(name, caster, size, controls, float.PositiveInfinity);
        Claim(name, greatName.Room);
        return greatName.Room;
    }

    static void ChooseRoom(SceneObject name, CharacterCom caster, Vector2 size, List<Rect> controls, float least)
    {
        var figure = FigureOnStage(caster);
        foreach (var (aside, lower, isAbove, detour) in namePlaces)
        {
            if (detour >= least)
                continue;
            var room = NameRoom(figure, size, aside, lower, isAbove, controls);
            if (lower > 0 && IsUnder(controls, room with { Height = (1 + lower) * size.Y }))
                continue; // Beyond controls nobody would see that it is his.
            if (detour + Hidden(room, caster, controls) is var cost && cost < least)
                (least, greatName) = (cost, (name, room, caster, aside, lower, isAbove));
        }
    }

    /// <summary>Returns where the name is to stand now that its caster may have moved on. It takes another place at him only if he or another's head comes to lie behind it.</summary>
    public static Rect FollowCaster(SceneObject name, List<Rect> controls)
    {
        const float still = 50, patience = .5f, bearable = .6f;
        var (thing, room, caster, aside, lower, isAbove) = greatName;
        if (!ReferenceEquals(thing, name) || !caster)
            return room;
        var now = NameRoom(FigureOnStage(caster!), room.Size, aside, lower, isAbove, controls);
        if (Vector2.Distance(now.Center, room.Center) < still)
        {
            if (greatWorth.Of(room) < bearable)
                return room;
            now = room;
        }
        greatName.Room = now;
        ChooseRoom(name, caster, room.Size, controls, Hidden(now, caster, controls) - patience);
        now = greatName.Room;
        for (var i = 0; i < things.Count; i++)
            if (ReferenceEquals(things[i].Thing, name))
                things[i] = (name, now);
        Clear(now);
        return now;
    }

    static float Hidden(Rect room, CharacterCom caster, List<Rect> controls)
    {
        const float unseen = 10, hovering = .2f;
        var hidden = greatWorth.Of(room) + (IsUnder(controls, room) ? unseen : 0);
        foreach (ref readonly var seen in SeenFighter.All)
        {
            var figure = seen.Whole;
            if (ReferenceEquals(seen.Fighter, caster.c)) // He will grow and rise from the ground.
                figure = figure with { Y = figure.Y + hovering * figure.Height, Height = figure.Height * HighLightCamera.GrowthLeft(caster.characterRenderer) };
            else if (!seen.IsGiant)
                continue;
            hidden += (seen.IsGiant ? Giant : Caster) * Worth.Share(figure, room);
        }
        return hidden;
    }

    /// <summary>Where the caster stands, and how tall he will be there. Null if he can't be seen.</summary>
    static (Vector2 Feet, float Height)? FigureOnStage(CharacterCom caster)
    {
        if (!(Camera.Main is var camera && camera) || SeenFighter.Of(caster.c, camera) is not { } seen)
            return null;
        var at = camera.WorldToViewport(caster.characterRenderer.Standing);
        var feet = OnLayer(new(at.X, at.Y, 0, 0)).Center;
        return (feet, (seen.Head.Top - feet.Y) * HighLightCamera.GrowthLeft(caster.characterRenderer));
    }

    /// <summary>Before the feet of somebody who stands right behind controls, it comes up to lie on them.</summary>
    static Rect NameRoom((Vector2 Feet, float Height)? figure, Vector2 size, float aside, float lower, bool isAbove, List<Rect> controls)
    {
        const float highest = 1, ring = .1f;
        if (figure is not var (feet, height))
            return Inside(new(-size.X / 2, -size.Y / 2, size.X, size.Y));
        var room = Inside(new(feet.X - size.X / 2 + aside * size.X, isAbove ? feet.Y + height : feet.Y - ring * height - (1 + lower) * size.Y, size.X, size.Y));
        if (isAbove)
            return room;
        foreach (var control in controls)
            if (control.Overlaps(room) && control.Top - room.Y < highest * size.Y)
                room.Y = control.Top;
        return room;
    }
}
