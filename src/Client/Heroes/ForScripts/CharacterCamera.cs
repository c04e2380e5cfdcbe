namespace GameUI;

/// <summary>Fits a camera's viewport to a rectangle of a screen each time it is shown.</summary>
public class CharacterCamera : Component
{
    public Camera sourceCamera;
    public Place? topLeft;
    public Place? bottomRight;

    /// <summary>The camera's size when the rectangle is as high as the screen.</summary>
    public float fullSize = 1;

    protected override void OnEnabled()
    {
        if (!topLeft || !bottomRight || !UI.Ins)
            return;
        var from = UI.Ins.Camera.WorldToViewport(topLeft.Position);
        var to = UI.Ins.Camera.WorldToViewport(bottomRight.Position);
        sourceCamera.Viewport = new(from.X, to.Y, to.X - from.X, from.Y - to.Y);
        sourceCamera.Size = fullSize * sourceCamera.Viewport.Height;
    }
}
