/*
 * Follows the scripts of a server through ModLua: taken in with a signature, run, kept on disk,
 * read back and withdrawn. The field scripts is the module under test, and a second ModLua over
 * the same cache plays the part of a later run. The last test instead starts the main scripts and
 * runs a step that waits, to see how LuaApp counts what is running.
 */
using GameClient;

namespace Tests.Scripting;

public class ServerScriptTests : ScriptTest
{
    readonly ModLua scripts = new SceneObject("scripts").Add<ModLua>();

    /// <summary>
    /// Runs after the base constructors, while the initialiser of scripts runs before them. The
    /// module thus already exists when the cache gets its folder, and nothing may be cached before
    /// this point.
    /// </summary>
    public ServerScriptTests() => CacheFile.RootDir = App.DataFolder + "/";

    [Fact]
    public void Only_signed_scripts_are_kept_and_run()
    {
        // Adds to ran instead of setting it, so a second run would show as 10. The returned table
        // names its component as Com, which has to vanish together with the script.
        var five = Signed("ran = (ran or 0) + 5 return { Com = GameClient.LuaComponent.AddToTarget(Object:new(), Engine.SceneObject('five')) }");
        // Script 5 is signed, 6 has no signature, and 7 is altered after it was signed.
        scripts.UpdateLuaList(new() { ["5"] = five, ["6"] = "ran = 6", ["7"] = Signed("ran = 7").Replace("7", "8") });
        Assert.Contains("Script 6 came without", TakeError());
        Assert.Contains("Script 7 came without", TakeError());
        Assert.Null(scripts[6]);

        LuaApp.Ins.Init();
        scripts[5]!.ExecLua();
        Assert.Equal(5, LuaApp.Ins.Global!["ran"]);
        Assert.True(Scenes.FindObject("five")!.Get<LuaComponent>());

        // A later run reads the scripts back and verifies the signature again.
        var later = new SceneObject("later").Add<ModLua>();
        later.InitCacheLua();
        Assert.Equal(five, later[5]!.Lua);
        // AddLua takes the unsigned script in; the refusal comes only from ExecLua, and ran stays
        // 5.
        later.AddLua(9, "ran = 9");
        later[9]!.ExecLua();
        Assert.Contains("Script 9 is not signed", TakeError());
        Assert.Equal(5, LuaApp.Ins.Global!["ran"]);

        // A null for a number withdraws its script. The component is gone only after a frame,
        // hence Frames before the look.
        scripts.UpdateLuaList(new() { ["5"] = null });
        Frames();
        Assert.False(Scenes.FindObject("five")!.Get<LuaComponent>());
        Assert.Null(scripts[5]);
    }

    [Fact]
    public void A_damaged_list_is_thrown_away()
    {
        // Puts text into the index that is no list. Two errors follow, of which only the second
        // has its wording checked, and then the whole folder is gone.
        CacheFile.Save("Lua/Index", "nonsense");
        scripts.InitCacheLua();
        TakeError();
        Assert.Equal("Load local lua index failed! Clear all local cache.", TakeError());
        Assert.False(CacheFile.IsDirExist("Lua"));
    }

    [Fact]
    public void The_main_scripts_run_steps_beside_the_game()
    {
        LuaApp.Ins.Init();
        Assert.True(LuaApp.Ins.DoFile("LuaScript/Main.lua", out _));
        Assert.False(LuaApp.Ins.IsAppCurrentRun);
        // Starts a step that waits one second. After two frames it is the only coroutine and
        // counts as running; after another 1.1 seconds it has set done and nothing runs any more.
        Run("AppMain:Run(function() wait(1) done = true end, true)");
        Frames(2);
        Assert.True(LuaApp.Ins.IsAppCurrentRun);
        Assert.Equal(1, LuaApp.Ins.GetCoroutinesCount());
        Seconds(1.1f);
        Assert.Equal(true, LuaApp.Ins.Global!["done"]);
        Assert.False(LuaApp.Ins.IsAppCurrentRun);
    }
}
