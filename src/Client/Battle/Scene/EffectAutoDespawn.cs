namespace Game;

/// <summary>Returns an effect to its pool, or destroys it, some seconds after it was shown.</summary>
public class EffectAutoDespawn : Component
{
    public float time = 1;
    public bool destroy;

    float timer;

    /// <summary>How many such effects can be seen.</summary>
    internal static int Shown { get; private set; }

    protected override void OnEnabled()
    {
        Shown++;
        timer = 0;
    }

    protected override void OnDisabled() => Shown--;

    protected override void OnFrame()
    {
        timer += Time.Delta;
        if (timer < time)
            return;
        if (destroy)
            Object.Destroy();
        else
            Pool.DespawnEffect(Object);
    }
}
