namespace GameClient;

/// <summary>Which parts of the game are open to the player, and which come next.</summary>
public class ModFuncManager : ClientModule
{
    /// <summary>Functions of higher levels are not foretold.</summary>
    internal const int LastListedLevel = 100;

    readonly OrderedDictionary<string, SystemFunc> funcList = [];

    // By what opens them. Of several for the same level or task, the first in the table is shown.
    readonly SortedList<int, SystemFunc> funcListlockedOfLevel = [];
    readonly SortedList<int, SystemFunc> funcListLockOfMainTaskId = [];

    /// <summary>What the server switches on and off.</summary>
    public JObject FuncConfig { get; set; } = new();

    /// <summary>None when there is no function of that name.</summary>
    public SystemFunc? GetFunc(string funcName) => funcList.GetValueOrDefault(funcName);

    /// <summary>All open functions that the player was told of.</summary>
    public List<SystemFunc> GetAllUnlockFuncs() => [.. funcList.Values.Where(func => func is { Unlocked: true, IsNortify: true })];

    public SystemFunc? GetNextLevelUnlockFunc() => NextLocked(funcListlockedOfLevel, quietToo: false);
    public SystemFunc? GetNextUnlockFuncByLevel() => NextLocked(funcListlockedOfLevel, quietToo: true);
    public SystemFunc? GetNextMainUnlockFunc() => NextLocked(funcListLockOfMainTaskId, quietToo: false);

    static SystemFunc? NextLocked(SortedList<int, SystemFunc> functions, bool quietToo)
    {
        foreach (var (_, func) in functions)
            if (!func.Unlocked && (quietToo || func.IsNortify))
                return func;
        return null;
    }

    public void AddToLockedList(int needLevel, SystemFunc func) => funcListlockedOfLevel.TryAdd(needLevel, func);
    public void AddToLockedList(string mainTaskId, SystemFunc func) => funcListLockOfMainTaskId.TryAdd(ConvertMainTaskId(mainTaskId), func);

    /// <summary>Story tasks in their order: "3-2" is 3002.</summary>
    public static int ConvertMainTaskId(string mainTaskId)
    {
        CommonUtil.SplitTaskId(mainTaskId, out var main, out var sub);
        return main * 1000 + sub;
    }

    public override void InitData(DbAccess db)
    {
        foreach (var row in db.Rows("SystemFunc"))
        {
            var func = new SystemFunc(row);
            funcList.Add(func.FuncName, func);
        }
    }

    public override void InitInfo(JObject json)
    {
        foreach (var func in funcList.Values)
            func.Init();
        foreach (var func in funcList.Values)
            if (func.RequireFunc == null)
                func.Checker.Enabled = true;
    }

    public override void ResetData()
    {
        funcList.Clear();
        funcListlockedOfLevel.Clear();
        funcListLockOfMainTaskId.Clear();
    }
}
