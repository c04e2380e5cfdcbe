namespace GameUI;

/// <summary>An item on the ring of a <see cref="RotateController"/>.</summary>
public class RotateItem : Component
{
    /// <summary>All initialised items.</summary>
    public static readonly List<RotateItem> rList = [];

    /// <summary>The next item. These links form the ring.</summary>
    public RotateItem? nextItem;

    /// <summary>Actions that run at the end of <see cref="Init"/>.</summary>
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

    /// <summary>Registers and measures the item. Call it once the item is positioned.</summary>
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
