using GameUI;

namespace Game;

/// <summary>
/// A name under a fighter's feet. Where others stand before him it would seem theirs, so it changes to the place over his own head, and if
/// somebody is there too, it fades until it has room again.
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

    DisplayHUD hud = null!;
    Place feet = null!;
    bool isAmongControls;

    /// <summary>Where the name stands, where it is to stand, and whether it has room there.</summary>
    bool isAbove, goesAbove, hasRoom;

    /// <summary>Whether it hasn't been seen yet, so that it needn't fade.</summary>
    bool isNew;

    /// <summary>When it last had room. Who only leaps past doesn't drive it to the other place.</summary>
    double hadRoomAt;

    /// <param name="isAmongControls">Whether it lies on their layer, where it would seem to be in its own way.</param>
    internal void Write(string name, DisplayHUD hud, Place feet, bool isAmongControls)
    {
        (this.hud, this.feet, this.isAmongControls) = (hud, feet, isAmongControls);
        Words.Value = name;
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
            Follower.Aside = new(0, -Ring);
        Group.Alpha = isNew ? hasRoom ? 1 : 0 : Maths.MoveTowards(Group.Alpha, isThere && hasRoom ? 1 : 0, fading * Time.RealDelta);
        if (!isThere && (isNew || Group.Alpha == 0))
            Stand(goesAbove);
        isNew = false;
    }

    void Choose()
    {
        const float bearable = .1f, patience = 1.2f;
        goesAbove = isAbove;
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

    /// <summary>How far the ring round his feet reaches down in the picture. The name stands below it, clear of his hem.</summary>
    float Ring
    {
        get
        {
            const float radius = .5f;
            var camera = Camera.Main;
            if (!camera)
                return 0;
            var front = Vector3.Cross(camera.Place.Right, Vector3.Up) * (radius * feet.WorldScale.Y);
            return (camera.WorldToViewport(feet.Position).Y - camera.WorldToViewport(feet.Position - front).Y) * App.Height;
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
        return new(at.X - size.X / 2, at.Y + (above ? Gap : -Gap) * Place.LocalScale.Y - (above ? 0 : Ring) - size.Y / 2, size.X, size.Y);
    }
}
