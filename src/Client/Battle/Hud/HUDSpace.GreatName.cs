namespace Game;

/// <summary>Where the name of a great skill stands: in the sky, into which no fighter's face reaches and whose controls step back for it.</summary>
static partial class HUDSpace
{
    static (SceneObject? Thing, Rect Room) greatName;

    /// <summary>Where it stands.</summary>
    public static Rect? GreatName => greatName.Thing ? greatName.Room : null;

    /// <summary>Whether it stands where controls have stepped back, which can't return before it goes.</summary>
    internal static bool IsNameOverControls => FightShow.instance?.Caster && GreatName is { } name && IsUnder(HUDText.Controls, name);

    /// <summary>Returns where the name of a great skill stands, in the place of an earlier one. Texts leave it until it is taken away.</summary>
    /// <param name="side">1 for the right side of the sky, -1 for the left.</param>
    public static Rect LayName(SceneObject name, Vector2 size, int side)
    {
        var (fromSide, fromTop) = !App.Television ? (20, 52) : side > 0 ? (90, 24) : (200, 24); // A wide picture may have the team's portraits at its left edge.
        var room = new Rect(side > 0 ? App.Width / 2f - fromSide - size.X : fromSide - App.Width / 2f, App.Height / 2f - fromTop - size.Y, size.X, size.Y);
        if (greatName.Thing is var earlier && earlier)
            Pool.ReleaseHUD(earlier);
        greatName = (name, room);
        things.Add((name, room));
        Clear(room);
        return room;
    }
}
