namespace Game;

/// <summary>Where the name of a great skill stands: before its caster's feet, or over his head if controls or heroes are there.</summary>
static partial class HUDSpace
{
    static (SceneObject? Thing, Rect Room) greatName;

    /// <summary>Where it stands.</summary>
    public static Rect? GreatName => greatName.Thing ? greatName.Room : null;

    /// <summary>Whether it stands where controls have stepped back, which can't return before it goes.</summary>
    internal static bool IsNameOverControls => HighLightCamera.Leader && GreatName is { } name && IsUnder(HUDText.Controls, name);

    /// <summary>Returns where the name of a great skill is to stand now. Texts keep off it until it is taken away.</summary>
    public static Rect LayName(SceneObject name, CharacterCom caster, Vector2 size, List<Rect> controls)
    {
        const float ring = 14, overHead = 12;
        if (!(Camera.Main is var camera && camera))
            return default;
        var body = caster.characterRenderer;
        var place = camera!.Object.Get<Crowd>() is { } crowd ? crowd.PlaceOf(body) : body.Standing;
        var (feet, crown) = (Seen(0), Seen(body.Crown * body.Stature * HighLightCamera.GrowthSoon(body)));
        var room = Inside(new(feet.X - size.X / 2, feet.Y - ring - size.Y, size.X, size.Y));
        if (body.Object.Get<BossGestures>() || IsUnder(controls, room)) // Heroes stand before a great demon's feet.
            room = Inside(room with { Y = crown.Y + overHead });
        TakeAway(name);
        greatName = (name, room);
        Claim(name, room);
        return room;

        Vector2 Seen(float height)
        {
            var seen = camera.WorldToViewport(place + Vector3.Up * height);
            return OnLayer(new(seen.X, seen.Y, 0, 0)).Center;
        }
    }
}
