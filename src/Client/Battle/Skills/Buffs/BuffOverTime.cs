namespace Game;

/// <summary>Heals or deals damage at intervals. Each application is a separate instance.</summary>
public abstract class BuffOverTime : BuffBaseWithEffect
{
    /// <summary>The total power of all ticks.</summary>
    public float power;
    public float interval, timerInterval;

    /// <summary>A factor on the power of the character that applied the buff.</summary>
    public float earning;

    /// <summary>The number of shares into which the power is divided. Below 1 the buff does nothing.</summary>
    public int damageSeparate = 1;

    /// <summary>Tells the holder to remove the buff from its list.</summary>
    public bool isStoped;

    public override void UpdateWhenAffect()
    {
        timerInterval += Time.Delta;
        if (timerInterval < interval)
            return;
        timerInterval = 0;
        if (damageSeparate >= 1)
            Tick();
    }

    protected abstract void Tick();

    public override void OnBuffStop()
    {
        base.OnBuffStop();
        isStoped = true;
    }
}
