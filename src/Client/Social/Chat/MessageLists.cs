namespace GameClient;

/// <summary>Operations on the message lists of the chat channels, which are ordered oldest first.</summary>
public static class MessageLists
{
    /// <summary>Entries with equal times keep the order in which they were inserted.</summary>
    public static void InsertByTime<T>(this LinkedList<T> list, T entry) where T : ITimed
    {
        var before = list.Last;
        while (before != null && before.Value.Time > entry.Time)
            before = before.Previous;
        if (before == null)
            list.AddFirst(entry);
        else
            list.AddAfter(before, entry);
    }

    /// <summary>Returns at most <paramref name="count"/> entries, newest first.</summary>
    public static List<T> Latest<T>(this LinkedList<T> list, int count) => [.. list.Reverse().Take(count)];

    /// <summary>Deletes the oldest messages until at most <paramref name="limit"/> are left.</summary>
    public static void TrimTo(this LinkedList<ChatMsg> list, int limit)
    {
        while (list.Count > limit)
            list.Delete(list.First!.Value);
    }

    public static void DeleteAllOf(this LinkedList<ChatMsg> list, string playerId)
    {
        foreach (var msg in list.Where(msg => msg.Player?.PlayerID == playerId).ToList())
            list.Delete(msg);
    }

    public static void Delete(this LinkedList<ChatMsg> list, ChatMsg msg)
    {
        list.Remove(msg);
        msg.Delete();
    }
}
