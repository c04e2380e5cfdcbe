namespace Game;

/// <summary>Keeps a camera's picture in the shape for which it was made, in the middle of the screen.</summary>
public class FitCameraPixelRect : Component
{
    public Vector2 designRes = new(9, 16);
    public Camera? cam;

    int screenW, screenH;

    protected Rect nowRect { get; private set; }

    protected override void OnCreated()
    {
        if (!cam)
            cam = Object.Get<Camera>();
        if (Client.Config.IsTVMode)
            designRes = new(16, 9);
        if (cam)
            OnFrame();
        else
            Active = false;
    }

    protected override void OnFrame()
    {
        if (OnResize())
            cam!.Viewport = new(nowRect.X / screenW, nowRect.Y / screenH, nowRect.Width / screenW, nowRect.Height / screenH);
    }

    /// <summary>Whether the screen has another size than before.</summary>
    public virtual bool OnResize()
    {
        if (!cam || (screenW, screenH) == (App.Width, App.Height))
            return false;
        (screenW, screenH) = (App.Width, App.Height);
        nowRect = Fit(screenW, screenH, designRes);
        return true;
    }

    /// <summary>The largest rectangle of a shape in the middle of a screen.</summary>
    public static Rect Fit(float width, float height, Vector2 shape)
    {
        var size = new Vector2(Math.Min(width, height / shape.Y * shape.X), Math.Min(height, width / shape.X * shape.Y));
        return new((width - size.X) * .5f, (height - size.Y) * .5f, size.X, size.Y);
    }

    /// <summary>The pointer is on one of the bars beside the picture.</summary>
    public static bool InputOutScreen(Camera camera) => !camera.PixelArea.Contains(Input.Pointer);
}
