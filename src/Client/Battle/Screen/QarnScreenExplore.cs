namespace Game;

/// <summary>A shock wave that runs over the picture once.</summary>
public class QarnScreenExplore() : ImageEffectBase("Screen/ShockWave")
{
    public float amplitude, power = 10;

    /// <summary>In fractions of the screen.</summary>
    public Vector2 center = new(.5f, .5f);

    /// <summary>The wave's radius over <see cref="time"/>, multiplied by <see cref="rangeMulti"/>.</summary>
    public Curve curve = new();
    public float time = 1, rangeMulti = 1;

    float timer;

    public static QarnScreenExplore? instance { get; private set; }
    public float range { get; private set; } = .1f;

    protected override void OnCreated() => instance = this;

    /// <summary>Does nothing if the scene has no such effect.</summary>
    public static void Explore(Curve curve, Vector2 center, float time, float rangeMulti)
    {
        if (instance)
            instance.Exp(curve, center, time, rangeMulti);
    }

    public void Exp(Curve curve, Vector2 center, float time, float rangeMulti)
    {
        this.curve = curve;
        this.center = center;
        this.time = time;
        this.rangeMulti = rangeMulti;
        timer = 0;
        Active = true;
    }

    /// <summary>The end is checked before advancing, so that the wave's last frame is still drawn.</summary>
    protected override void OnLateFrame()
    {
        if (timer >= time)
        {
            timer = 0;
            Active = false;
            return;
        }
        timer += Time.Delta;
        range = curve.At(timer / time) * rangeMulti;
    }

    protected override void SetValues(Material material, Texture source)
    {
        material.Set("Power", power);
        material.Set("center", new Vector4(center.X, center.Y, amplitude, range));
    }
}
