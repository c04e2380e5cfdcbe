namespace GameClient;

/// <summary>Runs actions at a server time or at an interval. Timers are checked once a second while the player is in the game.</summary>
public class ModTimer : ClientModule
{
    const double checkTime = 1;

    readonly SortedList<long, Action> timerList = [], waits = [];

    /// <summary>Sorted by interval. The array is replaced, never changed, so that an action may add and remove timers.</summary>
    UpdateTimer[] updateTimerList = [];
    double lastUpdateTimer;
    long lastCheck;

    public void AddTimer(long date, Action action) => Add(timerList, date, action);

    /// <summary>
    /// For a time that the client has reckoned from its own clock, such as in eight seconds or at midnight. When that clock was ahead, the
    /// action runs as soon as it is put right.
    /// </summary>
    internal void AddWait(long date, Action action) => Add(waits, date, action);

    static void Add(SortedList<long, Action> timers, long date, Action action) => timers[date] = timers.GetValueOrDefault(date) + action;

    /// <summary>Also ends a wait.</summary>
    public void RemoveTimer(long date, Action action)
    {
        foreach (var timers in (ReadOnlySpan<SortedList<long, Action>>)[timerList, waits])
            if (timers.TryGetValue(date, out var actions))
            {
                if (actions - action is { } left)
                    timers[date] = left;
                else
                    timers.Remove(date);
            }
    }

    /// <summary>For models; screens <see cref="Repeat"/>. All actions of the same interval (in seconds) run together.</summary>
    public void AddUpdateTimer(float time, Action action)
    {
        if (Find(time) is { } timer)
            timer.func += action;
        else
            updateTimerList = [.. updateTimerList.Append(new UpdateTimer { time = time, func = action }).OrderBy(timer => timer.time)];
    }

    /// <summary>Runs an action at an interval until the component is disabled.</summary>
    public void Repeat(Component by, float time, Action action)
    {
        AddUpdateTimer(time, action);
        by.AtEnd(() => RemoveUpdateTimer(time, action));
    }

    public void RemoveUpdateTimer(float time, Action action)
    {
        if (Find(time) is not { } timer)
            return;
        timer.func -= action;
        if (timer.func == null)
            updateTimerList = [.. updateTimerList.Where(other => other != timer)];
    }

    UpdateTimer? Find(float time) => Array.Find(updateTimerList, timer => timer.time == time);

    protected override void OnFrame()
    {
        if (!Client.IsInited || Time.RealNow - lastUpdateTimer <= checkTime)
            return;
        lastUpdateTimer = Time.RealNow;
        if (Client.System.CheckClock())
            CheckTimer();
        CheckUpdateTimer();
        Client.Ins.CheckNotify();
    }

    public void CheckTimer()
    {
        var now = Client.System.NowTimeStamp;
        var wasAhead = now < lastCheck - ModSystem.LongestPause;
        lastCheck = now;
        RunUntil(now, timerList);
        RunUntil(wasAhead ? long.MaxValue : now, waits);
    }

    static void RunUntil(long now, SortedList<long, Action> timers)
    {
        if (timers.Count == 0 || timers.Keys[0] > now)
            return;

        // Timers that an action adds wait for the next check, and timers that it removes do not run.
        foreach (var date in timers.Keys.TakeWhile(date => date <= now).ToArray())
        {
            if (!timers.TryGetValue(date, out var actions))
                continue;
            timers.Remove(date);
            actions();
        }
    }

    public void CheckUpdateTimer()
    {
        var now = Time.RealNow;
        foreach (var timer in updateTimerList)
        {
            if (timer.func == null || now - timer.lastUpdateTime <= timer.time)
                continue;
            timer.lastUpdateTime = now;
            try
            {
                timer.func();
            }
            catch (Exception e)
            {
                Log.Exception(e, this); // A countdown that keeps failing must not stop the change of day.
            }
        }
    }

    public override void ResetInfo()
    {
        timerList.Clear();
        waits.Clear();
        lastCheck = 0;
        foreach (var timer in updateTimerList)
            timer.func = null;
        updateTimerList = [];
    }

    sealed class UpdateTimer
    {
        public float time;
        public double lastUpdateTime;
        public Action? func;
    }
}
