namespace GameUI;

/// <summary>Follows a target in the interface or in the 3D world.</summary>
public class UpdatePosition : Component
{
    /// <summary>The target stands in the 3D world.</summary>
    public bool isWorld;
    public Vector3 vecPlus;

    Place? targetTra;

    /// <summary>Sets a target in the interface. For a 3D target, call <see cref="isWorldSpace"/> afterwards.</summary>
    public Place? TargetTra
    {
        set
        {
            targetTra = value;
            if (!value)
                return;
            isWorld = false;
            Place.Position = value.Position + vecPlus;
        }
    }

    public void isWorldSpace(bool isWorld) => this.isWorld = isWorld;

    protected override void OnFrame()
    {
        if (!targetTra)
            return;
        var at = targetTra.Position + vecPlus;
        Place.Position = isWorld ? GetWorldToUI(at) : at;
    }

    /// <summary>Where the interface covers a point of the 3D world.</summary>
    public static Vector3 GetWorldToUI(Vector3 point)
    {
        var at = MainUICamera.instance.UICamera.ViewportToWorld(Camera.Main!.WorldToViewport(point));
        return new(at.X, at.Y);
    }
}
