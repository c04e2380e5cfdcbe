namespace GameClient;

/// <summary>One enciphered script of a <see cref="LuaAssembly"/>.</summary>
public class LuaFile : Asset
{
    public string Text = "";
}
