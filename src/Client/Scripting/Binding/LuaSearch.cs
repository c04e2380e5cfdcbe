using System.Runtime.InteropServices;
using KeraLua;

namespace GameClient.Scripting;

/// <summary>
/// Nothing can stop Lua while it searches, and with some patterns it never ends. So each search is tried here first, in a Lua that belongs to
/// no script. When it takes too long, its pattern is overwritten: Lua reads that at every step, and ends the search with an error.
/// </summary>
sealed unsafe partial class LuaSearch
{
    readonly Lua lua = new();

    /// <summary>The text that was copied last. A script that reads a long one searches it thousands of times.</summary>
    nint known;

    public LuaSearch()
    {
        lua.LoadString("""
            local text, name, pattern, from, isPlain = ...
            local found = string[name](text, pattern, from, isPlain)
            if name == "gmatch" then
                for _ in found do end
            end
            """);
        lua.PushNil();
    }

    /// <summary>Returns false when the search had to be ended. This Lua is spoilt then.</summary>
    /// <param name="script">On its stack are the function's name and its arguments, each a text or nothing.</param>
    public bool Ends(Lua script, TimeSpan limit)
    {
        if (ToText(script.Handle, 2, out _) is var text && text != known)
        {
            lua.SetTop(1);
            Copy(script, 2);
            script.PushCopy(2);
            script.SetField((int)LuaRegistry.Index, "searched"); // As long as it is there, no other text can take its place.
            known = text;
        }
        lua.PushCopy(1);
        lua.PushCopy(2);
        Copy(script, 1);
        var (pattern, length) = Copy(script, 3);
        Copy(script, 4);
        Copy(script, 5);

        var (isOver, isSpoilt) = (false, false);
        using (new Timer(_ => Spoil(), null, limit, Timeout.InfiniteTimeSpan))
            lua.PCall(5, 0, 0);
        lock (lua)
            isOver = true;
        lua.SetTop(2);
        return !isSpoilt;

        void Spoil()
        {
            lock (lua)
                if (isSpoilt = !isOver)
                    new Span<byte>((void*)pattern, length).Fill((byte)'(');
        }
    }

    (nint Place, int Length) Copy(Lua script, int index)
    {
        if (ToText(script.Handle, index, out var length) is not 0 and var text)
            return (PushText(lua.Handle, text, length), (int)length);
        lua.PushNil();
        return default;
    }

    [LibraryImport("lua54", EntryPoint = "lua_tolstring")]
    private static partial nint ToText(nint lua, int index, out nint length);

    [LibraryImport("lua54", EntryPoint = "lua_pushlstring")]
    private static partial nint PushText(nint lua, nint text, nint length);
}
