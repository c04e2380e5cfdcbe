namespace Tz4;

/// <summary>Turns its object to a camera, the main one unless another is given.</summary>
public sealed class AlwaysFaceCamera : Component
{
    public Camera? camera;

    protected override void OnFrame()
    {
        if (!camera)
            camera = Camera.Main;
        if (camera)
            Place.LookAt(camera.Place.Position);
    }
}
