namespace GameClient;

/// <summary>Which parts of the game are open to the player, and which come next.</summary>
public class ModFuncManager : ClientModule
{
    /// <summary>Functions that open at higher levels are not previewed.</summary>
    internal const int LastListedLevel = 100;

    readonly OrderedDictionary<string, SystemFunc> funcList = [];

    // Keyed by the level or story task that opens them. The first function in the table keeps a key.
    readonly SortedList<int, SystemFunc> funcListlockedOfLevel = [];
    readonly SortedList<int, SystemFunc> funcListLockOfMainTaskId = [];

    /// <summary>The server's feature switches.</summary>
    public JObject FuncConfig { get; set; } = new();

    internal IEnumerable<SystemFunc> All => funcList.Values;

    /// <summary>Returns null when there is no function of that name.</summary>
    public SystemFunc? GetFunc(string funcName) => funcList.GetValueOrDefault(funcName);

    /// <summary>Returns the open functions whose opening is announced.</summary>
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

    /// <summary>Turns a story task's id into a number that sorts in story order: "3-2" is 3002.</summary>
    public static int ConvertMainTaskId(string mainTaskId)
    {
        CommonUtil.SplitTaskId(mainTaskId, out var main, out var sub);
        return main * 1000 + sub;
    }

    public override void InitData(DbAccess db) => db.Read("SystemFunc", funcList, row => new(row), "FuncName");

    public override void InitInfo(JObject json)
    {
        foreach (var func in funcList.Values)
            func.Init();
        foreach (var func in funcList.Values)
            if (func.RequireFunc == null)
                func.Checker.Enabled = true;
    }
}
