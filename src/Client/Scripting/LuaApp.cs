using GameClient.Scripting;

namespace GameClient;

/// <summary>
/// The host of the game's scripts. The first user starts it with <see cref="Init"/>; signing out ends it along with everything that
/// scripts have created.
/// </summary>
public sealed class LuaApp
{
    static LuaApp? _ins;

    /// <summary>Null while the runtime is not running.</summary>
    internal LuaRuntime? lua;

    public static LuaApp Ins => _ins ??= new();

    /// <summary>Raised when the runtime has started and the main scripts are loaded.</summary>
    public event Action OnCreate = () => { };

    /// <summary>Raised after the runtime has been destroyed.</summary>
    public event Action OnDestroy = () => { };

    public bool Inited => lua is not null;
    public LuaTable? Global => lua?.Globals;

    /// <summary>Whether a script is leading the player at the moment.</summary>
    public bool IsAppCurrentRun => AskMain("IsCurrentRunNotNull") is true;

    public int GetCoroutinesCount() => AskMain("GetCoroutinesCount") is { } count ? Convert.ToInt32(count) : 0;

    object? AskMain(string question) => Global?["AppMain"] is LuaTable main ? LuaTableExt.Call(main, question) : null;

    public LuaApp Init()
    {
        if (lua is not null)
            return this;
        lua = new(ReadLuaFileContent);
        lua.SetFunction("dofile", (Func<string, object?>)DoFile);
        lua.SetFunction("cstype", (Func<Type, Type>)(type => type));
        lua.SetFunction("typeof", (Func<string, Type?>)ScriptReach.Find);
        lua.SetFunction("isnull", (Func<object?, bool>)(value => value is not EngineObject o || !o));
        lua.SetFunction("array", (Func<Type, int, Array>)Array.CreateInstance);
        lua.SetFunction("patch", (Action<Type, string, LuaFunction?>)PatchSlot.Set);
        lua.Globals["original"] = PatchSlot.Original;
        LuaAssembly.LoadMain();
        OnCreate();
        return this;
    }

    /// <summary>Called once a frame.</summary>
    public void Tick() => lua?.Tick();

    public LuaApp Destroy()
    {
        LuaComponent.DestroyAll();
        if (lua is null)
            return this;
        PatchSlot.Clear();
        lua.Close();
        lua = null;
        OnDestroy();
        return this;
    }

    public LuaApp Reset()
    {
        if (Inited)
            Destroy();
        return Init();
    }

    /// <summary>Runs a script of the game's resources and gives the first value that it returns.</summary>
    public object? DoFile(string file)
    {
        DoFile(file, out var result);
        return result;
    }

    /// <summary>Returns false and logs an error when the script is missing or fails.</summary>
    public bool DoFile(string file, out object? result)
    {
        if (ReadLuaFileContent(file) is { } text)
            return DoString(text, file, out result);
        Log.Error($"Lua dofile: {file} can not be loaded!");
        result = null;
        return false;
    }

    public object? DoString(string content, string name)
    {
        DoString(content, name, out var result);
        return result;
    }

    /// <param name="name">The script's name in error messages.</param>
    public bool DoString(string content, string name, out object? result)
    {
        result = null;
        try
        {
            result = lua?.Run(content, name);
            return lua is not null;
        }
        catch (LuaException e)
        {
            Log.Exception(e);
            return false;
        }
    }

    /// <summary>The text of a script; "LuaScript/Main" and "/LuaScript/Main.lua" are the same.</summary>
    public static string? ReadLuaFileContent(string path)
    {
        path = path.StartsWith('/') ? path[1..] : path;
        return UResources.LoadScript(path.EndsWith(".lua") ? path[..^4] : path);
    }
}
