using System.Collections.Concurrent;

namespace Engine;

/// <summary>Queues GPU resources of collected objects, because only the game thread may free them.</summary>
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
