/*
 * Turns a table row into an unlock rule plus the texts and jump target that go with it. The
 * constructor fills a checker with two conditions and registers the first with ModFuncManager, so
 * Client.FuncMgr must be set before rows are read. Later ModFuncManager.InitInfo calls Init on all
 * functions and then enables the checkers that have no prerequisite. The others are enabled when
 * the prerequisite's checker completes. Completion of a function's own checker leads to Announce.
 */
namespace GameClient;

/// <summary>
/// A part of the game that opens to the player at some point: a screen, a button, a shop. It opens when one of its two
/// conditions is met, and an empty condition always is.
/// </summary>
public sealed class SystemFunc
{
    const string PlayerLevel = "PlayerLevel", VIPLevel = "VIPLevel";

    readonly string?[] types = new string?[2];

    public readonly string FuncName;
    public readonly string DisplayName;
    public readonly SpriteData Icon;

    /// <summary>Whether the player is notified when the function unlocks.</summary>
    public readonly bool IsNortify;

    /// <summary>The function that must be open before the conditions of this one count.</summary>
    public readonly string? RequireFuncName;
    public SystemFunc? RequireFunc { get; private set; }

    public readonly ComboChecker Checker;
    public readonly string GotoBtnText;
    public readonly string GotoViewName;
    public readonly string GotoViewArgs;
    public readonly string ShortDescription;
    public readonly string Description;
    public readonly string Slogan;
    public readonly string Rule;

    public SystemFunc(SqliteDataReader reader)
    {
        FuncName = reader.GetValue<string>("FuncName");
        DisplayName = reader.GetValue<string>("DisplayName");
        Icon = Client.Icon[reader.GetNullable<int>("Icon")];
        IsNortify = reader.GetValue<bool>("IsNortify");
        RequireFuncName = reader.GetNullableString("RequireFunc");
        GotoBtnText = reader.GetValue<string>("GotoBtnText");
        GotoViewName = reader.GetValue<string>("GotoViewName");
        GotoViewArgs = reader.GetValue<string>("GotoViewArgs");
        ShortDescription = reader.GetValue<string>("ShortDescription");
        Description = reader.GetValue<string>("Description");
        Slogan = reader.GetValue<string>("Slogan");
        Rule = reader.GetValue<string>("Rule");

        Checker = TaskChecker.CreateChecker<ComboOrChecker>("", 1, NormalTaskStat.Create());
        for (var slot = 1; slot <= types.Length; slot++)
        {
            var type = types[slot - 1] = reader.GetNullableString("RequireType_" + slot);
            if (string.IsNullOrEmpty(type))
            {
                // Fills the slot even without a condition, so that positions in CheckerList match
                // those in types, which Goal relies on.
                Checker.Add(TaskChecker.CreateDefaultChecker());
                continue;
            }
            var param = reader.GetNullableString("RequireParam_" + slot);
            var goal = reader.GetValue<int>("RequireGoal_" + slot);
            Checker.Add(TaskChecker.CreateChecker(type, param, goal, NormalTaskStat.Create()));
            // Only the first condition decides where the function is listed among the coming ones.
            if (slot > 1)
                continue;
            // A goal of 30 is listed under 30, one of 101 not at all. A task such as "3-2" is
            // listed under 3002.
            if (type == PlayerLevel && goal <= ModFuncManager.LastListedLevel)
                Client.FuncMgr.AddToLockedList(goal, this);
            else if (type == "TaskComplete" && !string.IsNullOrEmpty(param))
                Client.FuncMgr.AddToLockedList(param, this);
        }
        Checker.OnTaskComplete += Announce;
    }

    public bool Unlocked => Checker.Completed;
    public bool IsVIPFunc => types.Contains(VIPLevel);

    /// <summary>The VIP level that opens the function, or 0.</summary>
    public int TargetVIP => Goal(VIPLevel);
    public int TargetPlayerLevel => Goal(PlayerLevel);

    /// <summary>
    /// IndexOf gives -1 for a type that is not used, which becomes 0; if both slots have the type,
    /// the first one counts.
    /// </summary>
    int Goal(string type) => Array.IndexOf(types, type) is >= 0 and var slot ? Checker.CheckerList[slot].TaskGoal : 0;

    /// <summary>Resolves the prerequisite function.</summary>
    public void Init()
    {
        // Drops the earlier subscription, so repeated calls leave a single one.
        if (RequireFunc != null)
            RequireFunc.Checker.OnTaskComplete -= OnRequireFuncOpened;
        // An unknown name also gives null, and InitInfo then treats the function as having no
        // prerequisite.
        RequireFunc = string.IsNullOrEmpty(RequireFuncName) ? null : Client.FuncMgr.GetFunc(RequireFuncName);
        if (RequireFunc != null)
            RequireFunc.Checker.OnTaskComplete += OnRequireFuncOpened;
    }

    void OnRequireFuncOpened()
    {
        if (RequireFunc is { Unlocked: true })
            Checker.Enabled = true;
    }

    void Announce()
    {
        if (IsNortify)
            Client.EventMgr.SendEvent(EventEnum.System_NewFuncUnlocked, this);
    }
}
