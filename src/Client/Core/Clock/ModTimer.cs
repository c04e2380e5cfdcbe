namespace GameClient;

/// <summary>Runs actions at a server time or at an interval. Timers are checked once a second while the player is in the game.</summary>
public class ModTimer : ClientModule
{
    const double checkTime = 1;

    readonly SortedList<long, Action> timerList = [];

    /// <summary>Sorted by interval. The array is replaced, never changed, so that an action may add and remove timers.</summary>
    UpdateTimer[] updateTimerList = [];
    double lastUpdateTimer;

    public void AddTimer(long date, Action action) => timerList[date] = timerList.GetValueOrDefault(date) + action;

    public void RemoveTimer(long date, Action action)
    {
        if (!timerList.TryGetValue(date, out var actions))
            return;
        if (actions - action is { } left)
            timerList[date] = left;
        else
            timerList.Remove(date);
    }

    /// <summary>All actions of the same interval (in seconds) run together.</summary>
    public void AddUpdateTimer(float time, Action action)
    {
        if (Find(time) is { } timer)
            timer.func += action;
        else
            updateTimerList = [.. updateTimerList.Append(new UpdateTimer { time = time, func = action }).OrderBy(timer => timer.time)];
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
    }

    public void CheckTimer()
    {
        var now = Client.System.NowTimeStamp;
        if (timerList.Count > 0 && timerList.Keys[0] <= now)
            RunUntil(now);
    }

    void RunUntil(long now)
    {
        // Timers that an action adds wait for the next check, and timers that it removes do not run.
        foreach (var date in timerList.Keys.TakeWhile(date => date <= now).ToArray())
        {
            if (!timerList.TryGetValue(date, out var actions))
                continue;
            timerList.Remove(date);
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
