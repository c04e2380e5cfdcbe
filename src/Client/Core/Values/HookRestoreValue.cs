namespace GameClient;

/// <summary>
/// A counter that gains <see cref="RestoreValue"/> every <see cref="RestoreTime"/> seconds of the server's clock and tells of
/// each gain. It is computed when read, and the server's replies overwrite it.
/// </summary>
public abstract class HookRestoreValue
{
    /// <summary>The time at which <see cref="Value"/> was stored and the time at which the counter is full.</summary>
    long restoreStart, restoreEnd;
    long restoreTimer;

    /// <summary>Raised with the old and the new value at every change.</summary>
    public event Action<long, long>? OnChange;

    /// <summary>Raised when the value has grown over time.</summary>
    public event Action<long, long>? OnRestoreChange;

    /// <summary>Raised when the value is set, added to or spent.</summary>
    public event Action<long, long>? OnSetChange;

    /// <summary>What is gained each time.</summary>
    public int RestoreValue { get; private set; }

    /// <summary>Seconds between two gains.</summary>
    public virtual int RestoreTime => 60;
    public abstract long MaxValue { get; }

    /// <summary>Whether additions may exceed <see cref="MaxValue"/>.</summary>
    public virtual bool CanOverflow => true;

    /// <summary>The stored value, without what has been restored since.</summary>
    public long Value { get; private set; }

    static long Now => Client.System.NowTimeStamp;

    public virtual long NowValue
    {
        get
        {
            if (restoreStart == 0 || restoreEnd == 0)
                return Value;
            var now = Now;
            if (now >= restoreEnd)
                return MaxValue;
            var steps = (int)MathF.Floor((float)(now - restoreStart) / RestoreTime);
            return Math.Min(Value + steps * RestoreValue, MaxValue);
        }
    }

    public bool IsRestoring => restoreStart != 0 && Value < MaxValue && Now < restoreEnd;
    public bool IsReachMax => NowValue >= MaxValue;

    /// <summary>Seconds until the next gain; 0 when none is coming.</summary>
    public int RestoreNextTime => IsRestoring ? RestoreTime - (int)(Now - restoreStart) % RestoreTime : 0;

    /// <summary>From {"Value", "Start"}; without them it starts at 0 now.</summary>
    public virtual void Init(JObject? json, int restoreValue)
    {
        Value = json?["Value"].OptLong(0) ?? 0;
        restoreStart = json?["Start"].OptLong(0) ?? 0;
        RestoreValue = restoreValue;
        ReCalc();
    }

    public void SetValue(long value, long restoreStart)
    {
        var old = NowValue;
        (Value, this.restoreStart) = (value, restoreStart);
        ReCalc();
        var now = NowValue;
        if (now == old)
            return;
        OnChange?.Invoke(old, now);
        OnSetChange?.Invoke(old, now);
    }

    public void SetRestoreValue(int restoreValue)
    {
        var old = NowValue;
        RestoreValue = restoreValue;
        ReCalc();
        var now = NowValue;
        if (now != old)
            OnChange?.Invoke(old, now);
    }

    public void ReCalc()
    {
        Cap();
        if (Value < MaxValue)
            Restore();
        else
            restoreStart = restoreEnd = 0;
        AddRestoreTimer();
    }

    void Cap()
    {
        if (!CanOverflow)
            Value = Math.Min(Value, MaxValue);
    }

    void Restore()
    {
        if (restoreStart == 0)
            restoreStart = Now;
        restoreEnd = restoreStart + RestoreTime * (MaxValue - Value);
    }

    /// <summary>Adds or spends. Returns false and changes nothing when there is not enough.</summary>
    public virtual bool ChangeValue(int delta)
    {
        var old = NowValue;
        if (old + delta < 0)
            return false;
        Value = old + delta;
        Cap();
        if (Value < MaxValue)
        {
            if (restoreStart > 0)
                restoreStart = Now - (Now - restoreStart) % RestoreTime; // The time towards the next gain is kept.
            Restore();
        }
        else
            restoreEnd = 0;
        OnChange?.Invoke(old, Value);
        OnSetChange?.Invoke(old, Value);
        AddRestoreTimer();
        return true;
    }

    public void AddRestoreTimer()
    {
        RemoveRestoreTimer();
        if (RestoreNextTime is not (>= 1 and var seconds))
            return;
        restoreTimer = Now + seconds;
        Client.Timer.AddTimer(restoreTimer, OnRestoreValueChange);
    }

    public void RemoveRestoreTimer()
    {
        if (restoreTimer != 0)
            Client.Timer.RemoveTimer(restoreTimer, OnRestoreValueChange);
    }

    public void OnRestoreValueChange()
    {
        var now = NowValue;
        OnRestoreChange?.Invoke(now - RestoreValue, now);
        OnChange?.Invoke(now - RestoreValue, now);
        AddRestoreTimer();
    }
}
