using GameClient;

namespace Tests.Scripting;

/// <summary>A test with a Lua runtime of its own, without the game's scripts.</summary>
public abstract class ScriptTest : GameTest
{
    protected ScriptTest()
    {
        Template.AddClasses(typeof(LuaApp).Assembly);
        Write("LuaMain.xml", "<LuaAssembly/>");
    }

    readonly string content = App.ContentFolder = Path.Combine(App.DataFolder, "content");

    protected void Write(string path, string text)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.Combine(content, path))!);
        File.WriteAllText(Path.Combine(content, path), text);
    }

    /// <summary>Runs a script and gives what it returns.</summary>
    protected static object? Run(string script) => LuaApp.Ins.Init().DoString(script, "test");

    public override void Dispose()
    {
        LuaApp.Ins.Destroy();
        base.Dispose();
    }
}
