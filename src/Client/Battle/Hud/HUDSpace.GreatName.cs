namespace Game;

/// <summary>Where the name of a great skill stands.</summary>
static partial class HUDSpace
{
    /// <summary>What it would hide of others, who make room for it, and of those who don't: its caster and giants.</summary>
    static readonly Worth greatWorth = new(Eyes: 2, Head: 2.4f, Body: 1.5f);
    const float Caster = 4, Giant = 1.5f;

    /// <summary>What it costs to stand aside at the feet of another, unless its caster's are clearly nearer. It would seem his skill.</summary>
    const float Mistaken = 3;

    /// <summary>
    /// The places, in breadths and heights of the name: before its caster's feet or on them, where it may also stand a little aside or lower, or else over his headdress.
    /// </summary>
    static readonly (float Aside, float Lower, bool IsAbove, float Detour)[] namePlaces =
    [
        .. from aside in (float[])[0, .3f, -.3f, .6f, -.6f, .75f, -.75f, .9f, -.9f]
           from lower in (float[])[0, -.5f, -1, .5f]
           select (aside, lower, false, MathF.Abs(aside) * .6f + MathF.Abs(lower) * .3f),
        (0, 0, true, 2.2f), (.4f, 0, true, 2.4f), (-.4f, 0, true, 2.4f),
    ];

    static (SceneObject? Thing, Rect Room, CharacterCom? Caster, float Aside, float Lower, bool IsAbove) greatName;

    /// <summary>When it took its place at the caster, in real time.</summary>
    static double placedAt;

    /// <summary>Where its caster stood when it was last looked at.</summary>
    static Vector2 stoodAt;

    /// <summary>Where it stands.</summary>
    public static Rect? GreatName => greatName.Thing ? greatName.Room : null;

    /// <summary>Whether it stands where controls have stepped back, which can't return before it goes.</summary>
    internal static bool IsNameOverControls => HighLightCamera.Leader && GreatName is { } name && IsUnder(HUDText.Controls, name);

    /// <summary>
    /// Returns where the name of a great skill is to stand at its caster. Texts keep off it until it is taken away, and fighters leave it
    /// (<see cref="Crowd"/>). It is smaller where it would hide somebody in its full size.
    /// </summary>
    public static Rect LayName(SceneObject name, CharacterCom caster, Vector2 size, List<Rect> controls)
    {
        const float smaller = .76f, worthIt = .1f, close = .3f;
        var cost = ChooseRoom(name, caster, size, controls, float.PositiveInfinity);
        ChooseRoom(name, caster, size * smaller, controls, cost - worthIt, farthest: close);
        placedAt = Time.RealNow;
        Claim(name, greatName.Room);
        return greatName.Room;
    }

    /// <param name="above">Whether it stands over his headdress now. To leap between there and his feet, it must win much.</param>
    /// <param name="farthest">How far aside it may stand, in breadths of the name.</param>
    /// <returns>What the place costs that it has now.</returns>
    static float ChooseRoom(SceneObject name, CharacterCom caster, Vector2 size, List<Rect> controls, float least, bool? above = null, float farthest = 1)
    {
        const float leap = 1, overGiant = .2f;
        var figure = FigureOnStage(caster);
        var isGiant = caster.characterRenderer.IsGiant; // Heroes stand before his feet.
        foreach (var (aside, lower, isAbove, way) in namePlaces)
        {
            var detour = (isAbove == !above ? leap : 0) + (isAbove && isGiant ? way * overGiant : way);
            if (detour >= least || MathF.Abs(aside) > farthest)
                continue;
            var room = NameRoom(figure, size, aside, lower, isAbove, controls);
            if (lower > 0 && IsUnder(controls, room with { Height = (1 + lower) * size.Y }))
                continue; // Beyond controls nobody would see that it is his.
            if (detour + Hidden(room, caster, controls, aside) is var cost && cost < least)
                (least, greatName) = (cost, (name, room, caster, aside, lower, isAbove));
        }
        return least;
    }

    /// <summary>
    /// Returns where the name is to stand now that its caster may have moved on. It takes another place at him only if he or another's head comes to lie
    /// behind it, and waits for the end of a dash, from which he mostly comes back.
    /// </summary>
    public static Rect FollowCaster(SceneObject name, List<Rect> controls)
    {
        const float still = 50, touched = .03f, patience = .4f, bearable = .35f, calm = .4f, dashing = 40;
        var (thing, room, caster, aside, lower, isAbove) = greatName;
        if (!ReferenceEquals(thing, name) || !caster)
            return room;
        var figure = FigureOnStage(caster!);
        var before = stoodAt;
        stoodAt = figure?.Feet ?? before;
        if (Vector2.Distance(before, stoodAt) > dashing)
            return room;
        var now = NameRoom(figure, room.Size, aside, lower, isAbove, controls);
        var touches = Camera.Main is var camera && camera && SeenFighter.Of(caster!.c, camera) is { } seen && Worth.Share(seen.Whole, Signs(room)) > touched;
        if (!touches && Vector2.Distance(now.Center, room.Center) < still)
        {
            if (greatWorth.Of(room) < bearable)
                return room;
            now = room;
        }
        greatName.Room = now;
        if (Time.RealNow >= placedAt + calm || greatWorth.Of(now) > bearable) // For his sake alone it doesn't hop about with him.
        {
            ChooseRoom(name, caster, room.Size, controls, Hidden(now, caster, controls, aside) - patience, isAbove);
            if (greatName.Room != now)
                placedAt = Time.RealNow;
        }
        now = greatName.Room;
        for (var i = 0; i < things.Count; i++)
            if (ReferenceEquals(things[i].Thing, name))
                things[i] = (name, now);
        Clear(now);
        return now;
    }

    static float Hidden(Rect room, CharacterCom caster, List<Rect> controls, float aside)
    {
        const float unseen = 10, overControls = .3f, hovering = .2f, clearly = 1.5f, skirt = .22f;
        var hidden = greatWorth.Of(room) + (IsUnder(controls, room) ? unseen : IsUnder(HUDText.Controls, room) ? overControls : 0);
        foreach (ref readonly var seen in SeenFighter.All)
        {
            var figure = seen.Whole;
            if (ReferenceEquals(seen.Fighter, caster.c))
            {
                if (HighLightCamera.GrowthLeft(caster.characterRenderer) is > 1.05f and var growth) // He will grow and rise from the ground.
                    figure = figure with { Y = figure.Y + hovering * figure.Height, Height = figure.Height * growth };
                figure = figure with { Y = figure.Y + skirt * figure.Height, Height = figure.Height * (1 - skirt) };
            }
            else
            {
                if (aside != 0 && IsAtFeet(room, figure) && MathF.Abs(room.Center.X - figure.Center.X) < clearly * MathF.Abs(aside) * room.Width)
                    hidden += Mistaken;
                if (!seen.IsGiant)
                    continue;
            }
            hidden += (seen.IsGiant ? Giant : Caster) * Worth.Share(figure, Signs(room));
        }
        return hidden;
    }

    /// <summary>Whether a name at this place seems to belong to somebody.</summary>
    static bool IsAtFeet(Rect room, Rect figure)
    {
        const float aside = .8f, below = 1.6f, over = .7f;
        var way = room.Center - new Vector2(figure.Center.X, figure.Y);
        return MathF.Abs(way.X) < aside * room.Width && way.Y > -below * room.Height && way.Y < over * room.Height;
    }

    /// <summary>What the signs take of the room. The rest is the edge of the brush stroke, on which a shoe may stand.</summary>
    static Rect Signs(Rect room)
    {
        const float edge = .17f;
        var margin = edge * room.Height;
        return new(room.X + margin, room.Y + margin, room.Width - 2 * margin, room.Height - 2 * margin);
    }

    /// <summary>Where the caster stands, how tall he will be there, and how far his shoes and hem come down before that point. Null if he can't be seen.</summary>
    static (Vector2 Feet, float Height, float Hem)? FigureOnStage(CharacterCom caster)
    {
        if (!(Camera.Main is var camera && camera) || SeenFighter.Of(caster.c, camera) is not { } seen)
            return null;
        var at = camera.WorldToViewport(caster.characterRenderer.Standing);
        var feet = OnLayer(new(at.X, at.Y, 0, 0)).Center;
        var growth = HighLightCamera.GrowthLeft(caster.characterRenderer);
        return (feet, (seen.Head.Top - feet.Y) * growth, MathF.Max(0, feet.Y - seen.Whole.Y) * growth);
    }

    /// <summary>Before the feet of somebody who stands right behind controls, it comes up to lie on them.</summary>
    static Rect NameRoom((Vector2 Feet, float Height, float Hem)? figure, Vector2 size, float aside, float lower, bool isAbove, List<Rect> controls)
    {
        const float highest = 1, ring = .1f, overHead = 12;
        if (figure is not var (feet, height, hem))
            return Inside(new(-size.X / 2, -size.Y / 2, size.X, size.Y));
        var room = Inside(new(feet.X - size.X / 2 + aside * size.X, isAbove ? feet.Y + height + overHead : feet.Y - MathF.Max(ring * height, hem) - (1 + lower) * size.Y, size.X, size.Y));
        if (isAbove)
            return room;
        foreach (var control in controls)
            if (control.Overlaps(room) && control.Top - room.Y < highest * size.Y)
                room.Y = control.Top;
        return room;
    }
}
