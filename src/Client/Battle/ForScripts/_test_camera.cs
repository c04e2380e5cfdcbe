namespace Game;

/// <summary>A developer tool for trying off-centre projections.</summary>
public class _test_camera : Component
{
    /// <summary>The sides of the picture on the near plane.</summary>
    public float left = -.2f, right = .2f, top = .2f, bottom = -.2f;

    /// <summary>How much things shrink with their distance.</summary>
    public float e = -1;

    protected override void OnLateFrame()
    {
        var camera = Object.Get<Camera>()!;
        var (near, far) = (camera.Near, camera.Far);
        camera.Projection = new Matrix
        {
            M00 = 2 * near / (right - left), M02 = (right + left) / (right - left),
            M11 = 2 * near / (top - bottom), M12 = (top + bottom) / (top - bottom),
            M22 = -(far + near) / (far - near), M23 = -2 * far * near / (far - near),
            M32 = e,
        };
    }
}
