namespace GameUI;

/// <summary>One text of a <see cref="BroadcastTip"/>. It scrolls in real time.</summary>
public sealed class BroadcastItem : Component
{
    const float SmoothTime = .1f;

    public Text labText;

    /// <summary>Pixels per second.</summary>
    public float speedX = 100;

    /// <summary>The distance between idle items.</summary>
    public float maxWidth = 1200;
    public float rowGap = 10;

    float speed;
    Action? OnDone;

    public bool IsPlaying { get; private set; }
    public float width => labText.PreferredWidth + rowGap;

    public void Show(string text, Action onDone)
    {
        labText.Value = text;
        labText.Color = labText.Color.WithAlpha(1);
        OnDone = onDone;
        IsPlaying = true;
    }

    internal void Stop()
    {
        IsPlaying = false;
        labText.Color = labText.Color.WithAlpha(0);
    }

    public void InitPos(int index) => InitPos(new Vector3(index * maxWidth, 0, 0));
    public void InitPos(Vector3 position) => Place.LocalPosition = position;

    protected override void OnLateFrame()
    {
        if (!IsPlaying)
            return;
        var x = Place.LocalPosition.X;
        if (x > -width)
        {
            // The target lies beyond the finish, so the text does not slow down before it has left.
            InitPos(new Vector3(Maths.Smooth(x, -width - speedX, ref speed, SmoothTime, speedX, Time.RealDelta), 0, 0));
            return;
        }
        InitPos(new Vector3(-width, 0, 0));
        Stop();
        OnDone?.Invoke();
    }
}
