namespace GameUI;

/// <summary>
/// A companion of the interface's camera. It fits the canvas to the screen at the start and switches all touch input on and off.
/// </summary>
public sealed class MainUICamera : Component
{
    const float PhoneShape = 16f / 9, TVShape = 9f / 16;

    static readonly List<Widget> underPointer = [];

    public static MainUICamera instance { get; private set; }

    /// <summary>Active while the interface takes touches.</summary>
    public SceneObject goUIEvent;

    // What to show beside pictures that are taller or wider than the layout.
    public SceneObject? goHeightCamera;
    public SceneObject? goWidthCamera;
    public SceneObject? goTVHeightCamera;
    public SceneObject? goTVWidthCamera;

    /// <summary>The canvas that is fitted to the screen.</summary>
    public Canvas canvasScaler;

    Camera? uiCamera;

    public Camera UICamera => uiCamera ? uiCamera : uiCamera = Object.Get<Camera>()!;
    public float UIHeight { get; private set; }
    public float UIWidth { get; private set; }
    public bool IsEnableTouchUI => goUIEvent.Active;

    protected override void OnCreated()
    {
        instance = this;
        FitScreen((float)App.Height / App.Width, App.Television ? TVShape : PhoneShape);
    }

    protected override void OnStarted() => CalculateSize();

    void FitScreen(float shape, float layout)
    {
        if (shape == layout)
            return;
        var (tall, wide) = App.Television ? (goTVHeightCamera, goTVWidthCamera) : (goHeightCamera, goWidthCamera);
        foreach (var rig in (ReadOnlySpan<SceneObject?>)[goHeightCamera, goWidthCamera, goTVHeightCamera, goTVWidthCamera])
            if (rig)
                rig.Active = rig == (shape > layout ? tall : wide);
        canvasScaler.MatchHeight = App.Television || shape < layout ? 1 : 0;
    }

    void CalculateSize()
    {
        var canvas = Scenes.Find<Canvas>();
        if (!canvas)
            return;
        var factor = App.Height / canvas.Reference.Y;
        (UIHeight, UIWidth) = (MathF.Ceiling(factor * App.Height), MathF.Ceiling(factor * App.Width));
    }

    /// <summary>Whether the pointer is over a UI element.</summary>
    public bool IfTouchUI()
    {
        Pointers.Under(Input.Pointer, underPointer);
        return underPointer.Count > 0;
    }

    public void EnableTouchUI(bool enable) => Pointers.Active = goUIEvent.Active = enable;
}
