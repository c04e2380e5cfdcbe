namespace GameUI;

/// <summary>One of those that stand on the ring of a <see cref="RotateController"/>.</summary>
public class RotateItem : Component
{
    /// <summary>Those that take part.</summary>
    public static readonly List<RotateItem> rList = [];

    /// <summary>Its neighbour. The links of all make the ring.</summary>
    public RotateItem? nextItem;

    /// <summary>What waits until it has found its place.</summary>
    public readonly List<Action> onInit = [];

    /// <summary>The middle of the ring.</summary>
    public Place? Center;

    float r = 1;

    public bool IsFront { get; private set; }
    public bool IsInit { get; private set; }

    /// <summary>How the ring must be turned to bring it to the front.</summary>
    public Vector3 frontRot { get; private set; }

    /// <summary>A place that is handed along the ring with each step.</summary>
    public Vector3 OffsetPos
    {
        get;
        set => (prevPos, field) = (field, value);
    }

    public Vector3 prevPos { get; private set; }

    /// <summary>Larger is nearer to the viewer.</summary>
    public float posZ => -Place.Position.Z / r;

    /// <summary>Takes its place on the ring. To be called when it stands there.</summary>
    public virtual void Init()
    {
        if (!rList.Contains(this))
            rList.Add(this);
        r = Vector3.Distance(Place.Position, Center!.Position);
        var at = Place.LocalPosition;
        var angle = MathF.Acos(Math.Clamp(-at.Normalized.Z, -1, 1)) / Maths.ToRadians;
        frontRot = new(0, at.X < 0 ? 360 - angle : angle);
        foreach (var action in onInit.ToArray())
            action();
        onInit.Clear();
        IsInit = true;
    }

    public virtual void Reset() => rList.Remove(this);
    public virtual void SetFront(bool isFront) => IsFront = isFront;

    protected override void OnDestroyed() => rList.Remove(this);
}
