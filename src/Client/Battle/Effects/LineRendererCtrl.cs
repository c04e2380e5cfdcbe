namespace Game;

/// <summary>A ray from its object to a target, or straight ahead.</summary>
public class LineRendererCtrl : Component
{
    public enum LineRendererOrientType { Forward, Target }

    public Line? Line;
    public LineRendererOrientType ShootType;

    /// <summary>The length of a ray without a target.</summary>
    public float Distance = 2;
    public SceneObject? Target;

    /// <summary>The ray stays level.</summary>
    public bool IgnoreYBias = true;

    /// <summary>Whether straight ahead means the world's z axis rather than the object's.</summary>
    public bool UseWorldSpace;

    /// <summary>Where the ray lies while it is off.</summary>
    public Vector3 OriginPos;

    bool IsAimless => ShootType == LineRendererOrientType.Target && !Target;

    protected override void OnStarted()
    {
        if (!Line || IsAimless)
            Log.Warning($"[{Object.Name}]LineRendererCtrl: とあるパラメータが空ている。", Object);
    }

    protected override void OnLateFrame()
    {
        if (!Line || IsAimless)
            return;
        Line.InWorld = UseWorldSpace;
        Line.From = UseWorldSpace ? Place.Position : Vector3.Zero;
        Line.To = ShootType == LineRendererOrientType.Forward ? Line.From + Vector3.Forward * Distance : Aim(Target!.Place.Position);
    }

    Vector3 Aim(Vector3 at)
    {
        if (IgnoreYBias)
            at.Y = Place.Position.Y;
        return UseWorldSpace ? at : Place.ToLocal(at);
    }

    protected override void OnDisabled()
    {
        if (Line)
            Line.From = Line.To = OriginPos;
    }
}
