namespace Game;

/// <summary>A developer tool for trying fields of view while one plane keeps its apparent size.</summary>
public class _test_camera1 : Component
{
    /// <summary>The half height of a view of 60 degrees at a distance of 1.</summary>
    const float Usual = .57735026f;

    public float FOV = 60, LookAtPlane = 10;

    Camera camera = null!;

    protected override void OnStarted() => camera = Object.GetBelow<Camera>()!;

    protected override void OnFrame()
    {
        camera.FieldOfView = FOV;
        camera.Place.LocalPosition = new(0, 0, LookAtPlane / Usual - LookAtPlane / MathF.Tan(FOV / 2 * Maths.ToRadians));
    }
}
