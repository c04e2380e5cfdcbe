namespace Engine;

/// <summary>
/// A list that can grow while it is iterated; new items wait for the next pass. An item is removed when its callback returns false.
/// </summary>
sealed class WalkList<T>
{
    T[] items = new T[16];

    public int Count { get; private set; }

    public void Add(T item)
    {
        if (Count == items.Length)
            Array.Resize(ref items, Count * 2);
        items[Count++] = item;
    }

    public void Walk(Func<T, bool> step)
    {
        int end = Count, kept = 0;
        for (var i = 0; i < end; i++)
        {
            var item = items[i];
            if (step(item))
                items[kept++] = item;
        }
        if (kept == end)
            return;
        Array.Copy(items, end, items, kept, Count - end);
        var left = Count - (end - kept);
        Array.Clear(items, left, Count - left);
        Count = left;
    }

    public void Clear()
    {
        Array.Clear(items, 0, Count);
        Count = 0;
    }
}
