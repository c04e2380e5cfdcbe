namespace GameUI;

/// <summary>Lays a black bar over the edge of a picture that is lower than the screen.</summary>
public class ScreenBlackLine : Component
{
    public Camera camera;
    public SceneObject line;

    /// <summary>1 for the upper edge, -1 for the lower one.</summary>
    public int pos = 1;

    protected override void OnStarted()
    {
        var edge = camera.Viewport.Y;
        if (edge != 0)
            line.Place.LocalPosition = new(line.Place.LocalPosition.X, (1.12f - 2 * edge) * pos, line.Place.LocalPosition.Z);
    }
}
