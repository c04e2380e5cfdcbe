using GameUI;

namespace Game;

/// <summary>
/// A name under a fighter's ring. All names stand on this side, or one would not know whose they are. Where others stand before him, it goes a little
/// aside, or fades until it has room again.
/// </summary>
public class HUDName : Component
{
    /// <summary>From the lower edge of the ring to the middle of the name.</summary>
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
    bool isAmongControls, hasRoom;

    /// <summary>How far beside the ring's middle it is to stand, and how far it has come.</summary>
    float aside, beside;

    /// <summary>When somebody was last seen in the middle.</summary>
    double crossedAt;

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
        Group.Alpha = aside = beside = 0;
    }

    protected override void OnEnabled() => shown.Add(this);

    protected override void OnDisabled() => shown.Remove(this);

    protected override void OnFrame()
    {
        const float fading = 9, pace = 8;
        const int rest = 4;
        if (!hud || !hud.target)
            return;
        if (isNew || (Time.Frame + Place.Index) % rest == 0)
            FindRoom();
        beside = isNew ? aside : Maths.Blend(beside, aside, pace * Time.RealDelta);
        Follower.Aside = Ring + new Vector2(beside, 0);
        var alpha = hasRoom ? 1 : 0;
        Group.Alpha = isNew ? alpha : Maths.MoveTowards(Group.Alpha, alpha, fading * Time.RealDelta);
        isNew = false;
    }

    /// <summary>It leaves its place only when it is crossed there, and for one that is wholly free. It comes back when the middle stays free.</summary>
    void FindRoom()
    {
        const float crossed = .12f, clear = .04f, farthest = .5f, patience = .8f;
        if (hasRoom && Hidden() <= crossed)
        {
            if (aside == 0)
                return;
            var present = aside;
            aside = 0;
            if (Hidden() > clear)
                crossedAt = Time.Now;
            if (Time.Now - crossedAt < patience)
                aside = present;
            return;
        }
        crossedAt = Time.Now;
        foreach (var way in (ReadOnlySpan<float>)[0, -farthest / 2, farthest / 2, -farthest, farthest])
        {
            aside = way * Words.PreferredWidth * Place.LocalScale.X;
            if (hasRoom = Hidden() <= clear)
                return;
        }
        aside = 0;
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

    float Hidden()
    {
        var room = Room;
        var isCutOff = MathF.Abs(room.Center.X) + room.Width / 2 > App.Width / 2f;
        if (isCutOff || HUDText.IsUnderTalk(room))
            return 1;
        foreach (var other in shown)
        {
            if (ReferenceEquals(other, this))
                break;
            if (other.hud && other.hasRoom && other.Room.Overlaps(room))
                return 1;
        }
        return HUDSpace.HiddenByName(hud, room, isAmongControls ? [] : HUDText.Controls, isFilm: isAmongControls);
    }

    /// <summary>What the name takes, with the gap that it keeps from others.</summary>
    Rect Room
    {
        get
        {
            const float apart = 12;
            var camera = Camera.Main;
            if (!camera)
                return default;
            var seen = camera.WorldToViewport(feet.Position);
            var at = HUDSpace.OnLayer(new(seen.X, seen.Y, 0, 0)).Center + Ring + new Vector2(aside, -Gap * Place.LocalScale.Y);
            var size = new Vector2(Words.PreferredWidth + apart, Words.Size) * Place.LocalScale.Y;
            return new(at.X - size.X / 2, at.Y - size.Y / 2, size.X, size.Y);
        }
    }
}
