namespace QarnUtility;

/// <summary>Shows the frame rate above everything, in red below 30.</summary>
public sealed class ShowFPS : Component
{
    /// <summary>The font size on a screen that is 640 pixels high.</summary>
    public int fontSize = 16;
    public float updateInterval = .1f;

    double lastInterval;
    int frames;
    float fps;
    string text = "fps 0.00";

    protected override void OnFrame()
    {
        frames++;
        if (Time.RealNow <= lastInterval + updateInterval)
            return;
        fps = (float)(frames / (Time.RealNow - lastInterval));
        text = $"fps {fps:F2}";
        frames = 0;
        lastInterval = Time.RealNow;
    }

    protected override void OnOverlay()
    {
        var scale = App.Height / 640f;
        Overlay.Label(new(20 * scale, 50 * scale, 100 * scale, 20 * scale), text, (int)(fontSize * scale), fps < 30 ? Color.Red : Color.Green);
    }
}
