using GameUI;

namespace Game;

/// <summary>
/// A name under a fighter's ring, where one learns to look for it. It goes aside, beside his feet or over his head if others stay before him, and
/// fades while it would lie on somebody, or seem his name, at each of its places.
/// </summary>
public class HUDName : Component
{
    /// <summary>From the lower edge of the ring to the middle of the name.</summary>
    const float Gap = 20;

    /// <summary>
    /// The places that are tried, the best first: how far beside the ring's middle, in breadths of the name, and how far above its usual place, in pixels.
    /// </summary>
    static readonly Vector2[] places =
    [
        default, new(-.25f, 0), new(.25f, 0), new(-.5f, 0), new(.5f, 0),
        new(-1, 30), new(1, 30), new(0, -28), new(-1.05f, 50), new(1.05f, 50), new(-.5f, -28), new(.5f, -28),
    ];

    /// <summary>The same over a film, where no life bars and numbers lie beside the fighters.</summary>
    static readonly Vector2[] placesInFilm =
    [
        default, new(-.25f, 0), new(.25f, 0), new(-.5f, 0), new(.5f, 0),
        new(-1.2f, 29), new(1.2f, 29), new(-1.3f, 53), new(1.3f, 53), new(-1.8f, 38), new(1.8f, 38),
    ];

    Vector2[] Places => isAmongControls ? placesInFilm : places;

    /// <summary>The last place, which is over his head. It is for those who have somebody before their feet.</summary>
    int Over => Places.Length;

    /// <summary>All that can be seen, the oldest first. The younger ones give way.</summary>
    static readonly List<HUDName> shown = [];

    public UIFollowTarget Follower;
    public Group Group;
    public Text Words;

    /// <summary>Darkens the ground behind the name in a fight.</summary>
    public SceneObject Backing;

    DisplayHUD hud = null!;
    CharacterRenderer body = null!;
    Place feet = null!;
    bool isAmongControls, hasRoom;

    /// <summary>Which of the places it is to have, and how far from the usual one it is on the way there, in pixels.</summary>
    int place;
    Vector2 aside;

    /// <summary>When somebody was last seen in the middle.</summary>
    double crossedAt;

    /// <summary>When it was last in the way of another's face.</summary>
    double facedAt;

    /// <summary>Whether it hasn't been seen yet, so that it needn't fade.</summary>
    bool isNew;

    /// <param name="isAmongControls">Whether it lies on their layer, where it would seem to be in its own way.</param>
    internal void Write(string name, DisplayHUD hud, CharacterRenderer body, bool isAmongControls)
    {
        (this.hud, this.body, this.isAmongControls) = (hud, body, isAmongControls);
        feet = body.characterSkill.mountPointsDic[MountPointType.Foot];
        Follower.target = feet;
        Words.Value = name;
        Backing.Active = !isAmongControls;
        isNew = true;
        Group.Alpha = place = 0;
        facedAt = double.NegativeInfinity;
    }

    protected override void OnEnabled() => shown.Add(this);

    protected override void OnDisabled() => shown.Remove(this);

    protected override void OnFrame()
    {
        const float fading = 5, fleeing = 25, pace = 6, hurry = 18, patience = .3f;
        const int rest = 4;
        if (!hud || !hud.target || !Camera.Main)
            return;
        var isCrossed = !isAmongControls && HUDSpace.IsOnFace(Room(Usual + aside), body.c);
        if (isNew || isCrossed || isAmongControls || (Time.Frame + Place.Index) % rest == 0)
        {
            var before = place;
            FindRoom();
            if (before == Over != (place == Over))
                Group.Alpha = 0; // On its way it would pass his own face.
        }
        aside = isNew || Group.Alpha == 0 ? Aside(place) : Maths.Blend(aside, Aside(place), Math.Min((isCrossed ? hurry : pace) * Time.RealDelta, 1));
        var way = Usual + aside;
        Follower.Aside = new(InPicture(Feet.X + way.X) - Feet.X, way.Y + Gap * Place.LocalScale.Y);
        if (HUDSpace.IsOnFace(Room(isAmongControls ? way : Way(place)), body.c))
            facedAt = Time.RealNow;
        var crosses = Time.RealNow - facedAt < patience;
        var alpha = hasRoom && !crosses ? 1 : 0;
        Group.Alpha = isNew ? alpha : Maths.MoveTowards(Group.Alpha, alpha, (alpha == 0 ? fleeing : fading) * Time.RealDelta);
        isNew = false;
    }

    /// <summary>It leaves its place only when it is crossed there, for one that is wholly free or else clearly better. It comes back when the middle stays free.</summary>
    void FindRoom()
    {
        const float clear = .04f, patience = .8f;
        var (bearable, crossed, better) = isAmongControls ? (.2f, .12f, .15f) : (.15f, .06f, .05f);
        var hidden = Hidden(place);
        if (hasRoom && hidden <= crossed)
        {
            if (place == 0)
                return;
            if (Hidden(0) > clear)
                crossedAt = Time.Now;
            if (Time.Now - crossedAt >= patience)
                place = 0;
            return;
        }
        crossedAt = Time.Now;
        var least = hasRoom ? Math.Min(hidden - better, bearable) : bearable;
        hasRoom &= hidden <= bearable;
        for (var i = 0; i <= Over; i++)
        {
            if (Hidden(i) is var other && other >= least)
                continue;
            (place, least, hasRoom) = (i, other, true);
            if (other <= clear)
                return;
        }
    }

    /// <summary>Where his feet are on the layer.</summary>
    Vector2 Feet
    {
        get
        {
            var seen = Camera.Main!.WorldToViewport(feet.Position);
            return HUDSpace.OnLayer(new(seen.X, seen.Y, 0, 0)).Center;
        }
    }

    /// <summary>The way in the picture from his feet, which may be in the air, to the lower edge of the ring on the ground. The name stands below it.</summary>
    Vector2 Ring
    {
        get
        {
            const float radius = .5f;
            var camera = Camera.Main;
            if (!camera)
                return default;
            var front = Vector3.Cross(camera.Place.Right, Vector3.Up) * (radius * feet.WorldScale.Y);
            var ground = isAmongControls ? feet.Position : body.Standing;
            var way = camera.WorldToViewport(ground - front) - camera.WorldToViewport(feet.Position);
            return new(way.X * App.Width, way.Y * App.Height);
        }
    }

    float Hidden(int place)
    {
        var room = Room(place);
        if (HUDText.IsUnderTalk(room))
            return 1;
        foreach (var other in shown)
        {
            if (ReferenceEquals(other, this))
                break;
            if (other.hud && other.hasRoom && other.Room(other.place).Overlaps(room))
                return 1;
        }
        return HUDSpace.HiddenByName(hud, room, isAmongControls ? [] : HUDText.Controls, isFilm: isAmongControls);
    }

    /// <summary>What the name takes at one of its places, with the gap that it keeps from others.</summary>
    Rect Room(int place) => Room(Way(place));

    Rect Room(Vector2 way)
    {
        const float apart = 12;
        var size = new Vector2(Words.PreferredWidth + apart, Words.Size) * Place.LocalScale.Y;
        var middle = Feet + way;
        return new(InPicture(middle.X) - size.X / 2, middle.Y - size.Y / 2, size.X, size.Y);
    }

    /// <summary>From his feet to the middle of the name at one of its places, which may lie beyond the picture's edge.</summary>
    Vector2 Way(int place) => Usual + Aside(place);

    Vector2 Usual => Ring + new Vector2(0, -Gap) * Place.LocalScale.Y;

    Vector2 Aside(int place) =>
        place < Over ? Places[place] * new Vector2(Words.PreferredWidth, 1) * Place.LocalScale.Y
        : SeenFighter.At(feet) is { } seen ? new Vector2(seen.Head.Center.X, seen.Head.Top + Gap * Place.LocalScale.Y) - Feet - Usual : default;

    /// <summary>Where its middle may be at most, so that it stays whole.</summary>
    float InPicture(float middle)
    {
        const float padding = 36;
        var farthest = (App.Width - (Words.PreferredWidth + padding) * Place.LocalScale.Y) / 2;
        return Math.Clamp(middle, -farthest, farthest);
    }
}
