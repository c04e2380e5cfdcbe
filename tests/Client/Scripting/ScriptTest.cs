using GameClient;

namespace Tests.Scripting;

/// <summary>A test with a Lua runtime of its own, which knows the game's classes for scripts.</summary>
public abstract class ScriptTest : DownloadTest
{
    protected ScriptTest()
    {
        Template.AddClasses(typeof(LuaApp).Assembly);
        foreach (var file in (string[])["LuaMain.xml", "LuaScript/LuaMain/Classes.lua", "LuaScript/LuaMain/AppMain.lua", "LuaScript/Main.lua"])
            Write(file, File.ReadAllText(Path.Combine(BuiltFolder, file)));
    }

    /// <summary>Runs a script and returns its result.</summary>
    protected static object? Run(string script) => LuaApp.Ins.Init().DoString(script, "test");

    protected string Signed(string script) => $"--{Sign(System.Text.Encoding.UTF8.GetBytes(script))}\n{script}";

    public override void Dispose()
    {
        LuaApp.Ins.Destroy();
        base.Dispose();
    }
}
