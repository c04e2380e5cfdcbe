using System.Text;
using GameClient.Scripting;
using ZorvPlugin.Security;

namespace GameClient;

/// <summary>A script that the server has sent. Its first line is "--" and the signature of all that follows.</summary>
public class LuaInfo(int id, string lua)
{
    public int ID = id;
    public string MD5 = MD5Util.GetMD5(lua);
    public string Lua = lua;

    /// <summary>The table that the script has returned.</summary>
    public LuaTable? LuaScript;

    /// <summary>Whether the game's makers have signed this script. Others may not run.</summary>
    public static bool IsSigned(string lua) =>
        lua.StartsWith("--") && lua.IndexOf('\n') is > 0 and var end && Signature.Verify(Encoding.UTF8.GetBytes(lua[(end + 1)..]), lua[2..end].Trim());

    public void ExecLua()
    {
        if (string.IsNullOrEmpty(Lua))
            return;
        if (IsSigned(Lua))
            LuaScript = LuaApp.Ins.DoString(Lua, $"Lua:{ID}") as LuaTable;
        else
            Log.Error($"Script {ID} is not signed and does not run");
    }

    /// <summary>The component that the script has made, if it tells of one.</summary>
    public LuaComponent? GetLuaComponent() => LuaScript?.Find("Com") as LuaComponent;
}
