using System.Runtime.InteropServices;
using KeraLua;

namespace GameClient.Scripting;

/// <summary>
/// Gives Lua its memory. A script that fills its share gets an error before it fills the machine, and so does one whose time is up when it
/// makes another long text: that takes few steps, but long.
/// </summary>
static unsafe class LuaMemory
{
    const long Share = 256 << 20, Large = 1 << 20;

    static long used;

    /// <summary>Whose script runs, if one does. The game's own calls into Lua could not survive a refusal.</summary>
    public static LuaRuntime? Running { get; set; }

    /// <summary>Lua calls this to get, resize and free a block; 0 refuses.</summary>
    public static readonly LuaAlloc Allocate = (_, block, oldSize, size) =>
    {
        var more = (long)size - (block == 0 ? 0 : (long)oldSize);
        if (Running is { } runtime && more > 0 && (used + more > Share || size > Large && runtime.IsOverdue))
            return 0;
        var given = Resize((void*)block, size);
        if (given != 0 || size == 0)
            used += more;
        return given;
    };

    static nint Resize(void* block, nuint size)
    {
        if (size == 0)
        {
            NativeMemory.Free(block);
            return 0;
        }
        try
        {
            return (nint)NativeMemory.Realloc(block, size);
        }
        catch (OutOfMemoryException)
        {
            return 0;
        }
    }
}
