using GameClient.Scripting;
using ZorvPlugin.Security;

namespace GameClient;

/// <summary>A script that the server has sent, with its signature (<see cref="SignedScript"/>).</summary>
public class LuaInfo(int id, string lua)
{
    public int ID = id;
    public string MD5 = MD5Util.GetMD5(lua);
    public string Lua = lua;

    /// <summary>The table that the script has returned.</summary>
    public LuaTable? LuaScript;

    public void ExecLua()
    {
        if (string.IsNullOrEmpty(Lua))
            return;
        if (SignedScript.IsGenuine(Lua))
            LuaScript = LuaApp.Ins.DoString(Lua, $"Lua:{ID}") as LuaTable;
        else
            Log.Error($"Script {ID} is not signed and does not run");
    }

    /// <summary>Returns the component under the script's key "Com", or null.</summary>
    public LuaComponent? GetLuaComponent() => LuaScript?.Find("Com") as LuaComponent;
}
