using GameUI;

namespace Game;

/// <summary>
/// A name under a fighter's feet. In a film, others may stand before him, and it would seem theirs. Then it changes to the place over his own
/// head, and if somebody is there too, it fades until it has room again. In a fight it is always looked for under his ring, where a
/// <see cref="Formation"/> leaves it room.
/// </summary>
public class HUDName : Component
{
    /// <summary>From the feet or the top of the head to the middle of the name.</summary>
    const float Gap = 20;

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
    bool isAmongControls;

    /// <summary>Where the name stands, where it is to stand, and whether it has room there.</summary>
    bool isAbove, goesAbove, hasRoom;

    /// <summary>Whether it hasn't been seen yet, so that it needn't fade.</summary>
    bool isNew;

    /// <summary>When it last had room. Who only leaps past doesn't drive it to the other place.</summary>
    double hadRoomAt;

    /// <param name="isAmongControls">Whether it lies on their layer, where it would seem to be in its own way.</param>
    internal void Write(string name, DisplayHUD hud, CharacterRenderer body, bool isAmongControls)
    {
        (this.hud, this.body, this.isAmongControls) = (hud, body, isAmongControls);
        feet = body.characterSkill.mountPointsDic[MountPointType.Foot];
        Words.Value = name;
        Backing.Active = !isAmongControls;
        isNew = true;
        Stand(above: false);
        Group.Alpha = 0;
    }

    protected override void OnEnabled() => shown.Add(this);

    protected override void OnDisabled() => shown.Remove(this);

    protected override void OnFrame()
    {
        const float fading = 9;
        const int rest = 4;
        if (!hud || !hud.target)
            return;
        if (isNew || (Time.Frame + Place.Index) % rest == 0)
            Choose();
        var isThere = isAbove == goesAbove;
        if (!isAbove)
            Follower.Aside = Ring;
        Group.Alpha = isNew ? hasRoom ? 1 : 0 : Maths.MoveTowards(Group.Alpha, isThere && hasRoom ? 1 : 0, fading * Time.RealDelta);
        if (!isThere && (isNew || Group.Alpha == 0))
            Stand(goesAbove);
        isNew = false;
    }

    void Choose()
    {
        const float bearable = .1f, patience = 1.2f;
        goesAbove = isAbove;
        if (!isAmongControls)
        {
            const float crossed = .3f;
            hasRoom = Hidden(above: false) <= crossed;
            return;
        }
        hasRoom = Hidden(isAbove) <= bearable;
        if (hasRoom)
            hadRoomAt = Time.RealNow;
        if (hasRoom || !isNew && !HUDText.IsUnderTalk(Room(isAbove)) && Time.RealNow - hadRoomAt < patience || Hidden(!isAbove) > bearable)
            return;
        (goesAbove, hasRoom) = (!isAbove, true);
    }

    void Stand(bool above)
    {
        isAbove = goesAbove = above;
        Follower.target = above ? hud.target : feet;
        Follower.Aside = above ? new(0, 2 * Gap * Place.LocalScale.Y) : default;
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

    float Hidden(bool above)
    {
        var room = Room(above);
        if (HUDText.IsUnderTalk(room))
            return 1;
        foreach (var other in shown)
        {
            if (ReferenceEquals(other, this))
                break;
            if (other.hud && other.hasRoom && other.Room(other.goesAbove).Overlaps(room))
                return 1;
        }
        return HUDSpace.HiddenByName(hud, room, isAmongControls ? [] : HUDText.Controls);
    }

    /// <summary>What the name takes, with the gap that it keeps from others.</summary>
    Rect Room(bool above)
    {
        const float apart = 12;
        var camera = Camera.Main;
        if (!camera)
            return default;
        var seen = camera.WorldToViewport((above ? hud.target : feet).Position);
        var at = HUDSpace.OnLayer(new(seen.X, seen.Y, 0, 0)).Center;
        var size = new Vector2(Words.PreferredWidth + apart, Words.Size) * Place.LocalScale.Y;
        at += above ? new(0, Gap * Place.LocalScale.Y) : Ring - new Vector2(0, Gap * Place.LocalScale.Y);
        return new(at.X - size.X / 2, at.Y - size.Y / 2, size.X, size.Y);
    }
}
