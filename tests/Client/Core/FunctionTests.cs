/*
 * Checks when the functions of a SystemFunc table unlock, which of them are announced and which
 * are foretold as next. The constructor registers checkers that read the static level and vip,
 * then loads the table into the client's function manager. A test changes those numbers and sends
 * the matching event, upon which the manager looks at the conditions again. Announced names gather
 * in opened, in the order they are told.
 */
using GameClient;
using ZorvPlugin.Data.Json;

namespace Tests;

public sealed class FunctionTests : ClientTest
{
    /// <summary>
    /// Static, so they outlive a test; the constructor sets them back for each one.
    /// </summary>
    static int level, vip;

    readonly SmallDatabase tables = new("""
        create table SystemFunc (FuncName text, DisplayName text, Icon int, IsNortify bool, RequireFunc text,
            RequireType_1 text, RequireParam_1 text, RequireGoal_1 int, RequireType_2 text, RequireParam_2 text, RequireGoal_2 int,
            GotoBtnText text default '', GotoViewName text default '', GotoViewArgs text default '', ShortDescription text default '',
            Description text default '', Slogan text default '', Rule text default '');
        insert into SystemFunc (FuncName, DisplayName, Icon, IsNortify, RequireFunc,
            RequireType_1, RequireParam_1, RequireGoal_1, RequireType_2, RequireParam_2, RequireGoal_2) values
            ('Open', '', null, 1, null, null, null, 0, null, null, 0),
            ('Arena', '', null, 1, '', 'PlayerLevel', '', 10, 'NotOpen', null, 1),
            ('Rival', '', null, 0, '', 'PlayerLevel', '', 10, 'NotOpen', null, 1),
            ('Glory', '', null, 1, 'Arena', 'PlayerLevel', '', 5, 'NotOpen', '', 1),
            ('Fast', '', null, 1, 'Nothing', 'PlayerLevel', '', 30, 'VIPLevel', '', 3),
            ('Legend', '', null, 1, '', 'PlayerLevel', '', 101, 'NotOpen', '', 1),
            ('Island', '', null, 1, '', 'TaskComplete', '3-2', 1, 'NotOpen', '', 1),
            ('Switch', '', null, 0, '', 'FuncConfig', 'Chat|false', 1, 'NotOpen', '', 1);
        """);

    readonly List<string> opened = [];

    public FunctionTests()
    {
        (level, vip) = (1, 0);
        TaskChecker.RegisterChecker("PlayerLevel", () => new Watch(EventEnum.Player_LevelUp, () => level));
        TaskChecker.RegisterChecker("VIPLevel", () => new Watch(EventEnum.Player_VIPLevelUp, () => vip));
        // A checker that stays unmet keeps Island locked, so it can be foretold as the next main
        // function.
        TaskChecker.RegisterChecker("TaskComplete", () => new NotOpenChecker());
        // Must listen before the data is loaded: Open has no condition and is announced during the
        // set-up.
        Client.EventMgr.AddListener(EventEnum.System_NewFuncUnlocked, (_, args) => opened.Add(((SystemFunc)args[0]).FuncName));
        Client.FuncMgr.FuncConfig = JObject.Parse("{'Chat':true}");
        Client.FuncMgr.InitData(tables.Access);
        Client.FuncMgr.InitInfo(new JObject());
    }

    static SystemFunc Func(string name) => Client.FuncMgr.GetFunc(name)!;

    static void Reach(int newLevel)
    {
        // The level has to change before the event, because the checkers read it while the event
        // is told.
        level = newLevel;
        Client.EventMgr.SendEvent(EventEnum.Player_LevelUp);
    }

    [Fact]
    public void Functions_open_when_one_condition_is_met_and_tell_so_once()
    {
        Assert.Equal(["Open"], opened);
        // Chat is true in FuncConfig, and Switch is open though its parameter reads "Chat|false".
        // Its IsNortify is 0, so it is missing from opened.
        Assert.True(Func("Switch").Unlocked);

        Reach(9); // Glory's own condition is met, but it waits for the arena.
        Assert.Equal(["Open"], opened);
        // One event opens both: Arena at level 10, and then Glory, which needed only Arena after
        // level 5.
        Reach(10);
        Assert.Equal(["Open", "Arena", "Glory"], opened);
        Assert.True(Func("Rival").Unlocked);

        // Fast has both its conditions met in turn, level 30 and VIP 3, yet is announced once.
        vip = 3;
        Client.EventMgr.SendEvent(EventEnum.Player_VIPLevelUp);
        Reach(30);
        Assert.Equal(["Open", "Arena", "Glory", "Fast"], opened);
        // Rival and Switch are unlocked too, but the list leaves them out like the announcements
        // do.
        Assert.Equal(opened, Client.FuncMgr.GetAllUnlockFuncs().Select(func => func.FuncName));
    }

    [Fact]
    public void The_next_functions_are_foretold()
    {
        // Glory comes before Arena because its own level is 5 against 10, although it has to wait
        // for Arena.
        Assert.Equal("Glory", Client.FuncMgr.GetNextLevelUnlockFunc()!.FuncName);
        Reach(10);
        Assert.Equal("Fast", Client.FuncMgr.GetNextUnlockFuncByLevel()!.FuncName);
        Reach(30);
        // Legend is still locked but asks for level 101, and is not foretold.
        Assert.Null(Client.FuncMgr.GetNextUnlockFuncByLevel());
        Assert.Equal("Island", Client.FuncMgr.GetNextMainUnlockFunc()!.FuncName);

        Assert.Equal((true, 3, 30), (Func("Fast").IsVIPFunc, Func("Fast").TargetVIP, Func("Fast").TargetPlayerLevel));
        Assert.Equal((false, 0, 10), (Func("Arena").IsVIPFunc, Func("Arena").TargetVIP, Func("Arena").TargetPlayerLevel));
        // Chapter and step join as 3 * 1000 + 2; text without a dash gives 1.
        Assert.Equal(3002, ModFuncManager.ConvertMainTaskId("3-2"));
        Assert.Equal(1, ModFuncManager.ConvertMainTaskId("3"));
        TakeError();
    }

    public override void Dispose()
    {
        // The checkers are registered on the class, not on this object, and would otherwise stay
        // for later tests.
        TaskChecker.ClearRegistedChecker();
        tables.Dispose();
        base.Dispose();
    }

    /// <summary>
    /// Calls progress at each reading, so a change of the static numbers shows without a new
    /// checker.
    /// </summary>
    sealed class Watch(EventEnum change, Func<int> progress) : TaskChecker
    {
        public override int TaskProgress => progress();
        public override IReadOnlyList<EventEnum> EventEnums => [change];
    }
}
