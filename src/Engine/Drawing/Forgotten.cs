using System.Collections.Concurrent;

namespace Engine;

/// <summary>What nobody holds any more on the graphics card; only the game's thread may give it back.</summary>
static class Forgotten
{
    static readonly ConcurrentQueue<(CardHandle Handle, Action<uint> Free)> queue = new();

    public static void Add(CardHandle handle, Action<uint> free)
    {
        if (handle != 0)
            queue.Enqueue((handle, free));
    }

    public static void Free()
    {
        while (queue.TryDequeue(out var entry))
            if (entry.Handle != 0)
                entry.Free(entry.Handle);
    }
}
