namespace Engine;

/// <summary>The placement of a scene object: its parent, its order among its siblings, position, rotation and scale.</summary>
public class Place : Component
{
    static readonly List<Place> none = [];

    private protected Vector3 position;
    Quaternion rotation = Quaternion.Identity;
    Vector3 scale = Vector3.One;
    Place? parent;

    // If a place is marked as moved, so are all its descendants until they are next read.
    Matrix toWorld;
    bool moved = true;
    int version;

    public Place? Parent { get => parent; set => SetParent(value); }
    public Place Root => parent is null ? this : parent.Root;

    /// <summary>Keeps the placement in the world, or the local values.</summary>
    public void SetParent(Place? parent, bool keepWorld = true)
    {
        if (!parent)
            parent = null;
        if (ReferenceEquals(parent, this.parent) || IsEnding)
            return;
        if (parent is not null && (ReferenceEquals(parent, this) || parent.IsBelow(this)))
            throw new InvalidOperationException($"{Object} can't be placed below itself.");

        var (oldPosition, oldRotation, oldScale) = keepWorld ? (Position, Rotation, WorldScale) : default;
        Leave();
        Enter(parent);
        if (keepWorld)
        {
            Position = oldPosition;
            Rotation = oldRotation;
            if (parent is not null)
            {
                var above = parent.WorldScale;
                oldScale = new(Divide(oldScale.X, above.X), Divide(oldScale.Y, above.Y), Divide(oldScale.Z, above.Z));
            }
            LocalScale = oldScale;
        }
        Object.ParentChanged();
    }

    internal void Enter(Place? parent)
    {
        if (parent is not null)
            parent.Attach(this);
        else
            Siblings.Add(this);
        Moved();
        BranchChanged();
    }

    /// <summary>A fast path for trees under construction, whose placement has not been read yet.</summary>
    internal void Attach(Place child)
    {
        if (ReferenceEquals(Children, none))
            Children = [];
        Children.Add(child);
        child.parent = this;
    }

    internal virtual void CopyFrom(Place source) => (position, rotation, scale) = (source.position, source.rotation, source.scale);

    internal void Leave()
    {
        BranchChanged();
        var siblings = Siblings;
        siblings.RemoveAt(IndexIn(siblings));
        parent = null;
    }

    internal List<Place> Children { get; private set; } = none;

    /// <summary>A template root is not among the scene's roots; only its users keep it alive.</summary>
    List<Place> Siblings => parent is not null ? parent.Children : Object.IsTemplate ? [this] : Scenes.Roots;

    public int ChildCount => Children.Count;
    public Place Child(int index) => Children[index];

    public bool IsBelow(Place other)
    {
        for (var above = parent; above is not null; above = above.parent)
            if (ReferenceEquals(above, other))
                return true;
        return false;
    }

    /// <summary>Order among the siblings; later ones are drawn above.</summary>
    public int Index
    {
        get => IndexIn(Siblings);
        set
        {
            var siblings = Siblings;
            var from = IndexIn(siblings);
            var to = Math.Clamp(value, 0, siblings.Count - 1);
            if (from == to)
                return;
            siblings.RemoveAt(from);
            siblings.Insert(to, this);
            BranchChanged();
        }
    }

    public void ToFront() => Index = int.MaxValue;
    public void ToBack() => Index = 0;

    /// <summary>Changes places with a sibling.</summary>
    public void Swap(Place sibling)
    {
        var (mine, its) = (Index, sibling.Index);
        (Siblings[mine], Siblings[its]) = (sibling, this);
        BranchChanged();
    }

    // Searches from both ends, because most lookups are for a child near one.
    int IndexIn(List<Place> siblings)
    {
        int first = 0, last = siblings.Count - 1;
        while (!ReferenceEquals(siblings[first], this) && !ReferenceEquals(siblings[last], this))
        {
            first++;
            last--;
        }
        return ReferenceEquals(siblings[first], this) ? first : last;
    }

    public virtual Vector3 LocalPosition
    {
        get => position;
        set
        {
            if (position.Equals(value))
                return;
            position = value;
            Moved();
        }
    }

    public Quaternion LocalRotation
    {
        get => rotation;
        set
        {
            if (rotation.Equals(value))
                return;
            rotation = value;
            Moved();
        }
    }

    public Vector3 LocalScale
    {
        get => scale;
        set
        {
            if (scale.Equals(value))
                return;
            scale = value;
            Moved();
        }
    }

    /// <summary>Degrees: roll (z) first, then pitch (x), then yaw (y).</summary>
    public Vector3 LocalAngles { get => rotation.Angles; set => LocalRotation = Quaternion.FromAngles(value); }

    public Vector3 Position
    {
        get
        {
            Settle();
            return new(toWorld.M03, toWorld.M13, toWorld.M23);
        }
        set => LocalPosition = parent is null ? value : parent.ToLocal(value);
    }

    public Quaternion Rotation
    {
        get
        {
            var q = rotation;
            for (var above = parent; above is not null; above = above.parent)
                q = above.rotation * Mirrored(q, above.scale);
            return q;
        }
        set => LocalRotation = parent is null ? value : parent.RotationToLocal(value);
    }

    public Vector3 Angles { get => Rotation.Angles; set => Rotation = Quaternion.FromAngles(value); }

    public Vector3 WorldScale
    {
        get
        {
            if (parent is null)
                return scale;
            Settle();
            var q = Rotation;
            return new(
                Vector3.Dot(q * Vector3.Right, new(toWorld.M00, toWorld.M10, toWorld.M20)),
                Vector3.Dot(q * Vector3.Up, new(toWorld.M01, toWorld.M11, toWorld.M21)),
                Vector3.Dot(q * Vector3.Forward, new(toWorld.M02, toWorld.M12, toWorld.M22)));
        }
    }

    public Vector3 Forward { get => Rotation * Vector3.Forward; set => Rotation = Quaternion.Looking(value); }
    public Vector3 Right => Rotation * Vector3.Right;
    public Vector3 Up => Rotation * Vector3.Up;

    public void Move(Vector3 by, bool inWorldAxes = false) => Position += inWorldAxes ? by : Rotation * by;

    public void Turn(Vector3 degrees, bool inWorldAxes = false)
    {
        var turn = Quaternion.FromAngles(degrees);
        if (inWorldAxes)
            Rotation = (turn * Rotation).Normalized;
        else
            LocalRotation = (rotation * turn).Normalized;
    }

    public void LookAt(Vector3 point)
    {
        var direction = point - Position;
        if (direction != Vector3.Zero)
            Rotation = Quaternion.Looking(direction);
    }

    public Vector3 ToWorld(Vector3 localPoint) => LocalToWorld.Point(localPoint);

    /// <summary>A coordinate whose scale is 0 cannot be inverted and becomes 0.</summary>
    public Vector3 ToLocal(Vector3 worldPoint)
    {
        var p = Quaternion.Inverse(rotation) * ((parent is null ? worldPoint : parent.ToLocal(worldPoint)) - LocalPosition);
        return new(Divide(p.X, scale.X), Divide(p.Y, scale.Y), Divide(p.Z, scale.Z));
    }

    /// <summary>Turns a direction and keeps its length.</summary>
    public Vector3 DirectionToWorld(Vector3 localDirection) => Rotation * localDirection;
    public Vector3 DirectionToLocal(Vector3 worldDirection) => Quaternion.Inverse(Rotation) * worldDirection;

    public Matrix LocalToWorld
    {
        get
        {
            Settle();
            return toWorld;
        }
    }

    public Matrix WorldToLocal => LocalToWorld.Inverse;

    /// <summary>Increases whenever this place or an ancestor moves, so that drawing and physics can skip static objects.</summary>
    public int Version
    {
        get
        {
            Settle();
            return version;
        }
    }

    /// <summary>
    /// Increases whenever something in this branch is added, removed, shown, hidden, enabled, disabled or reordered.
    /// </summary>
    internal int BranchVersion { get; private set; }

    internal void BranchChanged()
    {
        for (var place = this; place is not null; place = place.parent)
            place.BranchVersion++;
    }

    private protected void Moved()
    {
        if (moved)
            return;
        moved = true;
        foreach (var child in Children)
            child.Moved();
    }

    /// <summary>Recomputes the world placement if this place or an ancestor has moved.</summary>
    private protected void Settle()
    {
        if (!moved)
            return;
        parent?.Settle();
        Arrange();
        var local = Matrix.Of(position, rotation, scale);
        toWorld = parent is null ? local : parent.toWorld * local;
        moved = false;
        version++;
    }

    private protected virtual void Arrange() { }

    Quaternion RotationToLocal(Quaternion world) =>
        Mirrored(Quaternion.Inverse(rotation) * (parent is null ? world : parent.RotationToLocal(world)), scale);

    /// <summary>Returns the rotation as mirrored by a negative scale.</summary>
    static Quaternion Mirrored(Quaternion q, Vector3 scale)
    {
        if (scale is { X: >= 0, Y: >= 0, Z: >= 0 })
            return q;
        float x = scale.X < 0 ? -1 : 1, y = scale.Y < 0 ? -1 : 1, z = scale.Z < 0 ? -1 : 1;
        return new(q.X * y * z, q.Y * z * x, q.Z * x * y, q.W);
    }

    static float Divide(float a, float b) => b == 0 ? 0 : a / b;
}
