using GameClient.Scripting;
using ZorvPlugin.Http;
using ZorvPlugin.Security;

namespace GameClient;

/// <summary>
/// Starts the game's scripts and caches the server's hotfix scripts, which run once the server has confirmed which are current.
/// </summary>
public class ModLua : ClientModule
{
    /// <summary>The version of the host interface, which scripts read as "LuaVersion".</summary>
    const int Version = 7;
    const string Folder = "Lua", IndexFile = Folder + "/Index";

    readonly Dictionary<int, LuaInfo> luaDict = [];
    bool hotfixed;

    public LuaInfo? this[int id] => luaDict.GetValueOrDefault(id);

    public void DoHotFix()
    {
        if (!hotfixed)
        {
            LuaApp.Ins.Init().Global!["LuaVersion"] = Version;
            LuaApp.Ins.DoFile("LuaScript/Main.lua");
            hotfixed = true;
        }
        InitCacheLua();
        QueryLua(null);
    }

    /// <summary>Loads the scripts that earlier runs have cached.</summary>
    public void InitCacheLua()
    {
        if (!CacheFile.IsFileExist(IndexFile))
            return;
        try
        {
            if (CacheFile.Read(IndexFile, out var text))
            {
                foreach (var script in JObject.Parse(DESUtil.DefaultDecrypt(text)))
                    AddLua(Id(script), script.AsString());
                return;
            }
        }
        catch (Exception e)
        {
            Log.Exception(e, this);
        }
        Log.Error("Load local lua index failed! Clear all local cache.", this);
        CacheFile.DeleteDir(Folder);
    }

    static int Id(JToken script) => int.Parse(script.Name!);

    /// <summary>Asks the server which scripts have changed, and runs all when it answers.</summary>
    /// <param name="onDone">Is not called.</param>
    public void QueryLua(Action<bool>? onDone)
    {
        var config = Client.Config;
        var held = new JObject();
        foreach (var script in luaDict.Values)
            held.Add(script.ID.ToString(), script.MD5);
        Client.Note($"DoHotfixGate URL={config.HotfixURL} osID={config.Platform} access={config.Channel} vID={config.VersionCode} data={held}");

        HttpManager.SimplePost(config.HotfixURL, [new("access", config.Channel), new("osID", config.Platform.ToString()),
            new("vID", config.VersionCode.ToString()), new("data", held.ToString())], OnAnswer);
    }

    void OnAnswer(string? error, WebRequest answer)
    {
        if (!string.IsNullOrEmpty(error))
            return;
        Client.Note("DoHotfixGate Result=" + answer.Text);
        try
        {
            UpdateLuaList(JObject.Parse(answer.Text));
        }
        catch (Exception e)
        {
            Log.Exception(e, this);
            return;
        }
        foreach (var script in luaDict.Values.ToArray())
            script.ExecLua();
    }

    /// <param name="luaList">Scripts by their ids; a value that is no text removes the script.</param>
    public void UpdateLuaList(JObject luaList)
    {
        var changed = false;
        foreach (var script in luaList)
        {
            var id = Id(script);
            if (!script.IsString)
                changed |= RemoveLua(id);
            else if (SignedScript.IsGenuine(script.AsString()))
                changed |= AddLua(id, script.AsString());
            else
                Log.Error($"Script {id} came without a valid signature and is left out", this);
        }
        if (changed)
            SaveIndex();
    }

    public bool AddLua(int id, string luaStr)
    {
        if (luaDict.ContainsKey(id))
            RemoveLua(id);
        luaDict[id] = new(id, luaStr);
        return true;
    }

    /// <summary>Forgets a script and destroys its component. What it has changed stays so until the player signs out.</summary>
    public bool RemoveLua(int id)
    {
        if (!luaDict.Remove(id, out var script))
        {
            Log.Error($"RemoveLua id={id} not exists!", this);
            return false;
        }
        if (script.GetLuaComponent() is var component && component)
            component.Object.Remove(component);
        return true;
    }

    public void SaveIndex()
    {
        var index = new JObject();
        foreach (var script in luaDict.Values)
            index.Add(script.ID.ToString(), script.Lua);
        CacheFile.Save(IndexFile, DESUtil.DefaultEncrypt(index.ToString()));
    }

    /// <summary>The player has signed out: all scripts start afresh.</summary>
    public override void ResetData()
    {
        try
        {
            (LuaApp.Ins.Global?["ReleaseHotfix"] as LuaFunction)?.Run();
        }
        catch (LuaException e)
        {
            Log.Exception(e, this);
        }
        hotfixed = false;
        LuaApp.Ins.Destroy();
        DoHotFix();
    }

    protected override void OnFrame() => LuaApp.Ins.Tick();

    protected override void OnDestroyed()
    {
        if (Client.ModLua == this)
            LuaApp.Ins.Destroy();
    }
}
