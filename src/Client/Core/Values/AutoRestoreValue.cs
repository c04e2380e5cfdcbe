namespace GameClient;

/// <summary>
/// A counter that gains one every <see cref="RestoreTime"/> seconds of the server's clock until it is full. It is computed when
/// read, and the server's replies overwrite it.
/// </summary>
public class AutoRestoreValue(bool canOverflow, int maxValue, int restoreTime)
{
    int value;

    /// <summary>The time at which <see cref="value"/> was stored and the time at which the counter is full; 0 while it does not grow.</summary>
    long restoreStart, restoreEnd;

    /// <summary>Seconds for each unit.</summary>
    public int RestoreTime { get; private set; } = restoreTime;
    public int MaxValue { get; private set; } = maxValue;

    /// <summary>Raised with the old and the new value.</summary>
    public event Action<int, int>? OnChange;

    static long Now => Client.System.NowTimeStamp;

    public virtual int NowValue
    {
        get
        {
            if (restoreStart == 0)
                return value;
            var now = Now;
            return now < restoreEnd ? Math.Min(value + (int)((now - restoreStart) / RestoreTime), MaxValue) : MaxValue;
        }
    }

    public bool IsRestoring => restoreStart != 0 && value < MaxValue && Now < restoreEnd;
    public bool IsReachMax => NowValue >= MaxValue;

    /// <summary>Seconds until the next unit; 0 when none is coming.</summary>
    public int RestoreNextTime => IsRestoring ? RestoreTime - (int)(Now - restoreStart) % RestoreTime : 0;

    /// <summary>Seconds until it is full; 0 when it does not grow.</summary>
    public int RestoreAllTime => IsRestoring ? (int)(restoreEnd - Now) : 0;

    /// <exception cref="JInvalidTypeException">"Value" or "RestoreStart" is missing.</exception>
    public virtual void Init(JObject json) => SetValue(json["Value"].AsInt(), json["RestoreStart"].AsLong());

    public void SetValue(int value, long restoreStart)
    {
        var old = NowValue;
        (this.value, this.restoreStart) = (value, restoreStart);
        ReCalc(old);
    }

    public void SetMaxValue(int maxValue) => SetConfig(maxValue, RestoreTime);
    public void SetRestoreTime(int restoreTime) => SetConfig(MaxValue, restoreTime);
    public void SetConfig(int maxValue, int restoreTime)
    {
        var old = NowValue;
        (MaxValue, RestoreTime) = (maxValue, restoreTime);
        ReCalc(old);
    }

    void ReCalc(int old)
    {
        ReCalc();
        var now = NowValue;
        if (now != old)
            OnChange?.Invoke(old, now);
    }

    public void ReCalc()
    {
        if (!canOverflow)
            value = Math.Min(value, MaxValue);
        if (value >= MaxValue)
        {
            restoreStart = restoreEnd = 0;
            return;
        }
        if (restoreStart == 0)
            restoreStart = Now;
        restoreEnd = restoreStart + RestoreTime * (MaxValue - value);
    }

    /// <summary>Grows from now on when it was to begin later, by a clock that was ahead.</summary>
    public void FollowClock()
    {
        if (restoreStart <= Now)
            return;
        restoreStart = Now;
        ReCalc();
    }

    /// <summary>Adds or spends. Returns false and changes nothing when there is not enough.</summary>
    public virtual bool ChangeValue(int delta)
    {
        var old = NowValue;
        var sum = old + delta;
        if (sum < 0)
            return false;
        value = sum;
        if (restoreStart > 0)
            restoreStart = Now - (Now - restoreStart) % RestoreTime; // The time towards the next unit is kept.
        ReCalc();
        OnChange?.Invoke(old, sum);
        return true;
    }
}
