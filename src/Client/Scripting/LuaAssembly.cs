using ZorvPlugin.Security;

namespace GameClient;

/// <summary>
/// A package of scripts: it loads the packages that it needs, then runs its own files in order, once in each runtime. The texts are
/// enciphered.
/// </summary>
public class LuaAssembly : Record
{
    const string Main = "LuaMain";

    /// <summary>The assemblies that ran in this runtime, by path.</summary>
    static readonly Dictionary<string, LuaAssembly> running = [];

    bool isLoading;

    static LuaAssembly() => Resources.Loaders[typeof(LuaFile)] = (path, read) =>
        read(path + ".lua") is { } bytes ? new LuaFile { Text = System.Text.Encoding.UTF8.GetString(bytes) } : null;

    /// <summary>The global table that the files define; needed only to take them out again.</summary>
    public string Namespace = "";
    public List<string> DependList = [];
    public List<LuaFile?> Files = [];

    public bool Loaded { get; private set; }
    public bool IsMain => Name == Main;
    public bool CanUnload => Loaded && Namespace != "";

    public static void LoadMain() => Load(Main);

    /// <summary>Returns null and logs an error when the package is missing or fails.</summary>
    public static LuaAssembly? Load(string name)
    {
        if (running.TryGetValue(name, out var known) && known.Loaded)
            return known;
        var found = UResources.Load<LuaAssembly>(name);
        if (!found)
        {
            Log.Error($"LuaAssembly [{name}] not found !");
            return null;
        }
        if (!found.Exec())
            return null;
        return running[name] = found;
    }

    /// <summary>True when all files have run, now or before.</summary>
    public bool Exec()
    {
        LuaApp.Ins.Init();
        if (Loaded)
            return true;
        if (isLoading)
        {
            Log.Error($"{this} needs itself !");
            return false;
        }
        isLoading = true;
        try
        {
            return Run();
        }
        finally
        {
            isLoading = false;
        }
    }

    bool Run()
    {
        Files.RemoveAll(file => !file.Exists());
        foreach (var name in DependList)
            if (!Load(name))
                return false;

        var globals = LuaApp.Ins.Global!;
        var before = globals["CurrentAssembly"];
        globals["CurrentAssembly"] = Name;
        foreach (var file in Files)
        {
            if (DoFile(file!))
                continue;
            Log.Error($"{this} [{file!.Name}] Load Error !");
            return false;
        }
        globals["CurrentAssembly"] = before;
        Loaded = true;
        LuaApp.Ins.OnDestroy -= ClearAllLoad;
        LuaApp.Ins.OnDestroy += ClearAllLoad;
        Log.Info($"{this} Loaded !");
        return true;
    }

    public static bool DoFile(LuaFile text)
    {
        try
        {
            return LuaApp.Ins.DoString(DESUtil.DefaultDecrypt(text.Text), text.Name + ".lua", out _);
        }
        catch (Exception e) when (e is FormatException or System.Security.Cryptography.CryptographicException)
        {
            Log.Exception(e, text);
            return false;
        }
    }

    /// <summary>Removes the global <see cref="Namespace"/>; other globals stay.</summary>
    public void Unload()
    {
        if (!CanUnload || LuaApp.Ins.Global is not { } globals)
            return;
        globals[Namespace] = null;
        Loaded = false;
        Log.Info($"{this} Unloaded !");
    }

    /// <summary>Called when the runtime has ended.</summary>
    public void ClearAllLoad() => Loaded = false;

    public override string ToString() => $"{Name} ({nameof(LuaAssembly)})";
}
