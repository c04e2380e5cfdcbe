namespace Game;

/// <summary>
/// Lets all effects fade while the last blow of a fight is shown. The slow time would keep them in the picture, where they would hide
/// the fallen and the winners.
/// </summary>
public class EffectVeil : Singleton<EffectVeil>
{
    /// <summary>The opacity over the real seconds since the blow.</summary>
    public Curve opacity = new();

    double start;

    protected override void OnCreated()
    {
        base.OnCreated();
        Active = false;
    }

    /// <param name="delay">Real seconds for which the blow is still seen whole.</param>
    public static void StartAnimation(float delay = 0)
    {
        if (!instance)
            return;
        instance.start = Time.RealNow + delay;
        instance.Active = true;
    }

    protected override void OnFrame()
    {
        var age = (float)(Time.RealNow - start);
        Particles.Opacity = opacity.At(age);
        if (age >= opacity.Duration || !GameManager.ins.IsShow)
            Active = false;
    }

    protected override void OnDisabled() => Particles.Opacity = 1;
}
