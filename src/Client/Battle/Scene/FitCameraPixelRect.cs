namespace Game;

/// <summary>Letterboxes a camera to the aspect ratio that it was designed for.</summary>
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

    /// <summary>Returns whether the screen size has changed.</summary>
    public virtual bool OnResize()
    {
        if (!cam || (screenW, screenH) == (App.Width, App.Height))
            return false;
        (screenW, screenH) = (App.Width, App.Height);
        nowRect = Fit(screenW, screenH, designRes);
        return true;
    }

    /// <summary>Returns the largest centred rectangle of this aspect ratio.</summary>
    public static Rect Fit(float width, float height, Vector2 shape)
    {
        var size = new Vector2(Math.Min(width, height / shape.Y * shape.X), Math.Min(height, width / shape.X * shape.Y));
        return new((width - size.X) * .5f, (height - size.Y) * .5f, size.X, size.Y);
    }

    /// <summary>Whether the pointer is on the bars beside the picture.</summary>
    public static bool InputOutScreen(Camera camera) => !camera.PixelArea.Contains(Input.Pointer);
}
