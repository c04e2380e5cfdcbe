namespace Game;

/// <summary>The same for the camera of fights.</summary>
public class FitGameCameraPixelRect : FitCameraPixelRect
{
    public static FitGameCameraPixelRect? instance;

    public float initWidth { get; private set; }

    protected override void OnCreated()
    {
        base.OnCreated();
        instance = this;
    }

    protected override void OnDestroyed() => instance = null;

    public override bool OnResize()
    {
        if (!base.OnResize())
            return false;
        initWidth = nowRect.Width;
        return true;
    }
}
