using System.Runtime.InteropServices;
using KeraLua;

namespace GameClient.Scripting;

/// <summary>Gives Lua its memory. A script that fills its share gets an error before it fills the machine.</summary>
static unsafe class LuaMemory
{
    const long Share = 256 << 20;

    static long used;

    /// <summary>Set while a script runs. The game's own calls into Lua could not survive a refusal.</summary>
    public static bool IsLimited { get; set; }

    /// <summary>Lua calls this to get, resize and free a block; 0 refuses.</summary>
    public static readonly LuaAlloc Allocate = (_, block, oldSize, size) =>
    {
        var more = (long)size - (block == 0 ? 0 : (long)oldSize);
        if (IsLimited && more > 0 && used + more > Share)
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
