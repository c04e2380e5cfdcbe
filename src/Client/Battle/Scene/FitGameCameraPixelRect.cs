namespace Game;

/// <summary>Letterboxes the battle camera.</summary>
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

    /// <summary>The fight fills the picture from every angle, so neither has anything to do.</summary>
    public void EnableFullRect() { }
    public void DisableFullRect() { }

    public override bool OnResize()
    {
        if (!base.OnResize())
            return false;
        initWidth = nowRect.Width;
        return true;
    }
}
