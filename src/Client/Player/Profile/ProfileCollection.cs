namespace GameClient;

/// <summary>All avatars, all frames or all titles. A cache file of the account remembers which of them the player has seen.</summary>
/// <param name="build">Lists the entries; it is called at the first use after a sign-in.</param>
public sealed class ProfileCollection<T>(string file, Func<IEnumerable<T>> build) where T : ProfileEntry
{
    List<T>? entries;

    /// <summary>Lit while any entry is new.</summary>
    public NotifyMark Notify { get; } = new();

    public IReadOnlyList<T> Entries => entries ?? Load();

    public T? Find(int id) => Entries.FirstOrDefault(entry => entry.ID == id);

    public void Save()
    {
        JArray marks = [.. Entries.Select(entry => new JObject { ["ID"] = entry.ID, ["IsRead"] = entry.Readed })];
        CacheFile.Save(file, marks.ToString());
    }

    public void Reset()
    {
        entries = null;
        Notify.Reset();
    }

    List<T> Load()
    {
        entries = [.. build().Where(entry => entry.Icon != Client.Icon.NullIcon)];
        ReadMarks();
        foreach (var entry in entries)
        {
            entry.Notify.SetParentNotify(Notify);
            entry.Changed += Save;
        }
        return entries;
    }

    void ReadMarks()
    {
        if (!CacheFile.Read(file, out var text))
            return;
        try
        {
            foreach (var mark in JArray.Parse(text).ToList(entry => entry.AsObject()))
                Find(mark["ID"].OptInt(0))?.Readed = mark["IsRead"].OptBool(false);
        }
        catch (JsonException e)
        {
            Log.Warning($"{file} can't be read: {e.Message}");
        }
    }
}
