namespace GameUI;

/// <summary>The symbol that coins fly to; it pulses as each arrives.</summary>
public sealed class CoinIcon : Component
{
    public static Vector3 pos { get; private set; }
    public static CoinIcon ins { get; private set; }

    /// <summary>Seconds of a pulse.</summary>
    public float time = .2f;

    /// <summary>The size during a pulse, over 0 to 1.</summary>
    public Curve scaleCurve;
    float timer;

    protected override void OnCreated()
    {
        ins = this;
        timer = time;
    }

    protected override void OnStarted() => pos = Place.Position;

    protected override void OnFrame()
    {
        if (timer >= time)
            return;
        timer += Time.Delta;
        Place.LocalScale = Vector3.One * scaleCurve.At(timer / time);
    }

    public void Collect() => timer = 0;
}
