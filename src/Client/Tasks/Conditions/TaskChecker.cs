using System.Numerics;

namespace GameClient;

/// <summary>
/// A condition whose progress, read at each <see cref="Check"/>, must reach a goal. While enabled and incomplete it listens to the
/// events that can change its progress. Tables name it by its class without "Checker".
/// </summary>
public abstract class TaskChecker
{
    static readonly Dictionary<string, Func<TaskChecker?>> checkerMap = [];

    bool enabled;
    int goal;

    public event Action? OnTaskComplete;

    /// <summary>Raised when a completed condition falls below its goal.</summary>
    public event Action? OnTaskFail;

    public ITaskStat TaskStat { get; set; } = new NullTaskStat();
    public bool Completed { get; private set; }

    public bool Enabled
    {
        get => enabled;
        set
        {
            if (enabled == value)
                return;
            enabled = value;
            if (!value)
            {
                OnDisable();
                return;
            }
            OnEnable();
            Check();
        }
    }

    /// <summary>Runs before the goal and the store are set.</summary>
    public virtual void SetTaskParam(string? paramStr) { }

    /// <summary>Called by an activity with the condition's task and the server's data for it.</summary>
    public virtual void OnInitTaskInfo(TaskInfo info, JObject json) { }

    public abstract int TaskProgress { get; }
    public virtual int TaskGoal { get => goal; set => goal = value; }
    public virtual string ProgressStr => $"{Math.Min(TaskProgress, goal)}/{goal}";

    /// <summary>The function that must be unlocked before the task is listed, or null.</summary>
    protected virtual string? RequiredFunc => null;
    internal SystemFunc? Func => RequiredFunc is { } name ? Client.FuncMgr.GetFunc(name) : null;

    /// <summary>Whether the task is listed.</summary>
    public virtual bool IsShow(TaskInfo taskInfo) =>
        taskInfo.State is TaskState.Doing or TaskState.Completed
        && (RequiredFunc is null || Client.FuncMgr.GetFunc(RequiredFunc) is { Unlocked: true });

    public bool Check()
    {
        if (TaskProgress >= TaskGoal)
        {
            if (!Completed)
                SetAsCompleted();
        }
        else if (Completed)
        {
            Completed = false;
            OnTaskFail?.Invoke();
        }
        return Completed;
    }

    public virtual void SetAsCompleted()
    {
        Completed = true;
        Enabled = false;
        OnTaskComplete?.Invoke();
    }

    public virtual IReadOnlyList<EventEnum> EventEnums => [];
    public virtual void OnEvent(EventEnum eventType, object[] args) => Check();

    protected virtual void OnEnable()
    {
        foreach (var eventType in EventEnums)
            Client.EventMgr.AddListener(eventType, OnEvent);
    }

    protected virtual void OnDisable()
    {
        foreach (var eventType in EventEnums)
            Client.EventMgr.RemoveListener(eventType, OnEvent);
    }

    public void SetStat(string key, long value) => TaskStat.SetStat(key, value);
    public long? GetStat(string key) => TaskStat.GetStat(key);

    /// <summary>Returns 0 if nothing has been counted yet.</summary>
    public T GetStat<T>(string key) where T : INumber<T> => T.CreateSaturating(GetStat(key) ?? 0);

    /// <summary>An unknown name gives a condition that is never met, and a warning the first time.</summary>
    public static TaskChecker CreateChecker(string? taskCheckerName, string? paramStr, int goal, ITaskStat? taskstat)
    {
        var checker = Make(taskCheckerName ?? "");
        if (checker == null)
        {
            Log.Warning($"TaskChecker {taskCheckerName} not found!");
            checker = new NullTaskChecker();
            checkerMap.TryAdd(taskCheckerName ?? "", () => new NullTaskChecker());
        }
        return SetUp(checker, paramStr, goal, taskstat);
    }

    public static T CreateChecker<T>(string? paramStr, int goal, ITaskStat? taskstat) where T : TaskChecker, new() =>
        SetUp(new T(), paramStr, goal, taskstat);

    /// <summary>Creates a condition that is always met, for rows without a requirement.</summary>
    public static TaskChecker CreateDefaultChecker() => new DefaultTaskChecker();

    /// <summary>A registered name wins over a class of that name.</summary>
    public static void RegisterChecker(string name, Func<TaskChecker?> func) => checkerMap[name] = func;
    public static void RegisterCheckerClass<T>() where T : TaskChecker, new() =>
        RegisterChecker(NameOf(typeof(T)), () => new T());
    public static void ClearRegistedChecker() => checkerMap.Clear();

    protected static string NameOf(Type condition) => condition.Name.Replace("Checker", "");

    /// <summary>The first numbers of a parameter like "12|0". A missing or malformed one is a mistake in the data and throws.</summary>
    protected static int[] Numbers(string? paramStr, int count, char separator = '|')
    {
        var parts = paramStr?.Split(separator) ?? [];
        if (parts.Length < count)
            throw new FormatException($"The parameter \"{paramStr}\" needs {count} numbers");
        return Array.ConvertAll(parts[..count], part => int.Parse(part));
    }

    static TaskChecker? Make(string name)
    {
        if (checkerMap.TryGetValue(name, out var make))
            return make();
        var type = typeof(TaskChecker).Assembly.GetType($"GameClient.{name}Checker");
        return type is { IsAbstract: false } && type.IsSubclassOf(typeof(TaskChecker)) && type.GetConstructor([]) != null
            ? (TaskChecker)Activator.CreateInstance(type)!
            : null;
    }

    static T SetUp<T>(T checker, string? paramStr, int goal, ITaskStat? taskstat) where T : TaskChecker
    {
        checker.SetTaskParam(paramStr);
        checker.TaskGoal = goal;
        checker.TaskStat = taskstat ?? new NullTaskStat();
        return checker;
    }
}
