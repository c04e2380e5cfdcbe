namespace Game;

/// <summary>The name of a fighter who has no life bar. It fades while it would lie on another's face, an egg or the name of a great skill.</summary>
public class HUDName : Component
{
    public UIFollowTarget Follower;
    public Group Group;
    public Text Words;

    /// <summary>Darkens the ground behind the name in a fight.</summary>
    public SceneObject Backing;

    CharacterRenderer body = null!;

    /// <param name="point">The point in the fight at which it stands.</param>
    /// <param name="isOver">Whether it stands over the point, and not under it.</param>
    internal void Write(string name, CharacterRenderer body, Func<Vector3> point, bool isOver)
    {
        const float up = 44;
        this.body = body;
        (Follower.target, Follower.Point) = (body.Place, point);
        Follower.Aside = new(0, isOver ? up : 0);
        Words.Value = name;
        Backing.Active = isOver;
        Group.Alpha = 1;
    }

    protected override void OnFrame()
    {
        const float fading = 6;
        Group.Alpha = Maths.MoveTowards(Group.Alpha, body.IsUnseen || HUDSpace.IsOnFace(Room, body.c) || HUDSpace.HidesThing(Room) ? 0 : 1, fading * Time.RealDelta);
    }

    Rect Room
    {
        get
        {
            var size = new Vector2(Words.PreferredWidth, Words.Size) * Place.LocalScale.Y;
            var at = Place.LocalPosition;
            return new(at.X - size.X / 2, at.Y - size.Y, size.X, size.Y);
        }
    }
}
