namespace Game;

/// <summary>Blurs the picture away from a point, for a while.</summary>
public class QarnRadialBlur() : ImageEffectBase("Screen/RadialBlur")
{
    /// <summary>In fractions of the screen.</summary>
    public Vector2 center = new(.5f, .5f);
    public float strength = 1;

    /// <summary>The strength over <see cref="time"/>. The blur stays on until <see cref="disableTime"/>.</summary>
    public Curve curve = new();
    public float time, disableTime;

    /// <summary>The centre of the blur follows this target; null uses the middle of the screen.</summary>
    public Place? target;

    float t;
    bool anim;

    public static QarnRadialBlur? instance { get; private set; }

    protected override void OnCreated()
    {
        instance = this;
        Active = false;
    }

    protected override void OnDestroyed()
    {
        if (ReferenceEquals(instance, this))
            instance = null;
    }

    public static void StartAnimation(Curve curve, float time, float disableTime, Place? target, Vector2 center)
    {
        if (instance)
            instance.StartAnim(curve, time, disableTime, target, center);
        else
            Log.Error("radial blur Instance is null , but you are tring to access it");
    }

    public void StartAnim(Curve curve, float time, float disableTime, Place? target, Vector2 center)
    {
        (this.curve, this.time, this.disableTime, this.target, this.center) = (curve, time, disableTime, target, center);
        t = 0;
        anim = true;
        Active = true;
    }

    protected override void OnFrame()
    {
        t += Time.Delta;
        if (anim)
        {
            strength = curve.At(t / time);
            center = target ? target.ScreenPosRate() : new(.5f, .5f);
        }
        if (t >= disableTime)
            Active = false;
        else if (t >= time)
            anim = false;
    }

    protected override void SetValues(Material material, Texture source)
    {
        material.Set("_CenterX", center.X);
        material.Set("_CenterY", center.Y);
        material.Set("_Strength", strength);
    }
}
