namespace Game;

/// <summary>Where the name of a great skill stands.</summary>
static partial class HUDSpace
{
    /// <summary>What it would hide of others, who make room for it, and of those who don't: its caster and giants.</summary>
    static readonly Worth greatWorth = new(Eyes: .6f, Head: .7f, Body: .2f);
    const float Caster = 2.4f, Giant = 1.5f;

    /// <summary>The places: before its caster's feet, where it may also stand a little aside, or else over his headdress.</summary>
    static readonly (float Aside, bool IsAbove, float Detour)[] namePlaces = [(0, false, 0), (.3f, false, .2f), (-.3f, false, .2f), (.6f, false, .4f), (-.6f, false, .4f), (0, true, .5f)];

    static (SceneObject? Thing, Rect Room, CharacterCom? Caster, float Aside, bool IsAbove) greatName;

    /// <summary>Where it stands.</summary>
    public static Rect? GreatName => greatName.Thing ? greatName.Room : null;

    /// <summary>
    /// Returns where the name of a great skill is to stand at its caster. Texts keep off it until it is taken away, and fighters leave it
    /// (<see cref="Crowd"/>).
    /// </summary>
    public static Rect LayName(SceneObject name, CharacterCom caster, Vector2 size, List<Rect> controls)
    {
        ChooseRoom(name, caster, size, controls, float.PositiveInfinity);
        things.Add((name, greatName.Room));
        Clear(greatName.Room);
        return greatName.Room;
    }

    static void ChooseRoom(SceneObject name, CharacterCom caster, Vector2 size, List<Rect> controls, float least)
    {
        foreach (var (aside, isAbove, detour) in namePlaces)
        {
            var room = NameRoom(caster, size, aside, isAbove, controls);
            if (detour + Hidden(room, caster, controls) is var cost && cost < least)
                (least, greatName) = (cost, (name, room, caster, aside, isAbove));
        }
    }

    /// <summary>Returns where the name is to stand now that its caster may have moved on. It takes another place at him only if he comes to stand behind it.</summary>
    public static Rect FollowCaster(SceneObject name, List<Rect> controls)
    {
        const float still = 50, patience = .3f;
        var (thing, room, caster, aside, isAbove) = greatName;
        if (!ReferenceEquals(thing, name) || !caster)
            return room;
        var now = NameRoom(caster, room.Size, aside, isAbove, controls);
        if (Vector2.Distance(now.Center, room.Center) < still)
            return room;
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

    /// <summary>Before the feet of somebody who stands right behind controls, it comes up to lie on them.</summary>
    static Rect NameRoom(CharacterCom caster, Vector2 size, float aside, bool isAbove, List<Rect> controls)
    {
        const float highest = 1, ring = .1f;
        if (!(Camera.Main is var camera && camera) || SeenFighter.Of(caster.c, camera) is not { } seen)
            return Inside(new(-size.X / 2, -size.Y / 2, size.X, size.Y));
        var at = camera.WorldToViewport(caster.characterRenderer.Standing);
        var feet = OnLayer(new(at.X, at.Y, 0, 0)).Center;
        var height = (seen.Head.Top - feet.Y) * HighLightCamera.GrowthLeft(caster.characterRenderer);
        var room = Inside(new(feet.X - size.X / 2 + aside * size.X, isAbove ? feet.Y + height : feet.Y - ring * height - size.Y, size.X, size.Y));
        if (isAbove)
            return room;
        foreach (var control in controls)
            if (control.Overlaps(room) && control.Top - room.Y < highest * size.Y)
                room.Y = control.Top;
        return room;
    }
}
