namespace GameClient.Scripting;

/// <summary>Holds a table or function of a script. Two handles of the same value are the same object.</summary>
public abstract class LuaReference(LuaRuntime lua, int number, nint pointer)
{
    internal LuaRuntime Lua => lua;
    internal int Number => number;
    internal nint Pointer => pointer;

    ~LuaReference() => lua.Drop(this);
}
