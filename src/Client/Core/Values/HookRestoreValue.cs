namespace GameClient;

/// <summary>
/// A counter that gains <see cref="RestoreValue"/> every <see cref="RestoreTime"/> seconds of the server's clock. It is computed when
/// read, and the server's replies overwrite it. Its events leave nothing out: each begins with the value that the last one told,
/// even when the computer has slept for hours in between.
/// </summary>
public abstract class HookRestoreValue
{
    /// <summary>The time at which <see cref="Value"/> was stored and the time at which the counter is full.</summary>
    long restoreStart, restoreEnd;
    long restoreTimer;
    long toldValue;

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

    public virtual long NowValue => ValueAt(Now);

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
        toldValue = NowValue;
    }

    public void SetValue(long value, long restoreStart)
    {
        TellGain();
        var old = NowValue;
        Value = value;
        this.restoreStart = restoreStart;
        ReCalc();
        if (NowValue != old)
            TellSet(old, NowValue);
    }

    public void SetRestoreValue(int restoreValue)
    {
        TellGain();
        var old = NowValue;
        RestoreValue = restoreValue;
        ReCalc();
        toldValue = NowValue;
        if (toldValue != old)
            OnChange?.Invoke(old, toldValue);
    }

    /// <summary>Lets it grow at another pace from a moment on, which lies back when the answer that tells it was long on its way.</summary>
    public void ChangePace(int restoreValue, long since)
    {
        TellGain();
        Keep(since);
        SetRestoreValue(restoreValue);
    }

    /// <summary>Takes what has grown so far, so that it stays when the clock goes back. The server does the same.</summary>
    public void Keep()
    {
        Keep(Now);
        ReCalc();
    }

    void Keep(long moment)
    {
        if (moment <= restoreStart || restoreStart == 0)
            return;
        Value = ValueAt(moment);
        restoreStart = moment - (moment - restoreStart) % RestoreTime;
    }

    /// <summary>
    /// Goes on by a clock that was ahead and has been put right: it grows from now on when it was to begin later, and tells when it has lost
    /// what only the wrong clock had given. A late answer puts the clock back by some seconds, which takes no gain back.
    /// </summary>
    public void FollowClock()
    {
        if (restoreStart > Now)
        {
            restoreStart = Now;
            ReCalc();
        }
        else if (restoreTimer > Now + RestoreTime)
            AddRestoreTimer();
        var (old, now) = (toldValue, NowValue);
        if (old - now <= RestoreValue)
            return;
        toldValue = now;
        OnChange?.Invoke(old, now);
    }

    /// <summary>What has come in the last seconds, which is less than usual when the counter has become full meanwhile.</summary>
    internal long GainIn(long seconds)
    {
        var now = Now;
        return ValueAt(now) - ValueAt(now - seconds / RestoreTime * RestoreTime);
    }

    long ValueAt(long time)
    {
        if (restoreStart == 0 || restoreEnd == 0)
            return Value;
        if (time >= restoreEnd)
            return MaxValue;
        var steps = (int)MathF.Floor((float)(time - restoreStart) / RestoreTime);
        return Math.Min(Value + steps * RestoreValue, MaxValue);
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
        if (NowValue + delta < 0)
            return false;
        TellGain();
        var old = NowValue;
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
        TellSet(old, Value);
        AddRestoreTimer();
        return true;
    }

    void TellSet(long old, long now)
    {
        toldValue = now;
        OnChange?.Invoke(old, now);
        OnSetChange?.Invoke(old, now);
    }

    /// <summary>Nothing is told twice when the clock goes back by some seconds.</summary>
    void TellGain()
    {
        var old = toldValue;
        var now = NowValue;
        if (now <= old)
            return;
        toldValue = now;
        OnRestoreChange?.Invoke(old, now);
        OnChange?.Invoke(old, now);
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
        TellGain();
        AddRestoreTimer();
    }
}
