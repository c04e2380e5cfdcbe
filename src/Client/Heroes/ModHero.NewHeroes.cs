namespace GameClient;

public partial class ModHero
{
    const string NewHeroFile = "Readable/NewHero";

    /// <param name="id">A kind of hero.</param>
    public bool IsShowNewHero(int id) => NewHeroRead.GetValueOrDefault(id);

    /// <summary>Only the first hero of a kind is marked, a lead never, and a mark that was cleared stays cleared.</summary>
    public void SetNewHeroRead(int id, bool show)
    {
        var isSettled = NewHeroRead.TryGetValue(id, out var marked)
            ? show || !marked
            : id is MaleLead or FemaleLead || Client.Me.HasHeroInClass(id);
        if (isSettled)
            return;
        NewHeroRead[id] = show;
        CacheFile.Save(NewHeroFile, JArray.From(NewHeroRead, mark => new JArray { mark.Key, mark.Value }).ToString());
    }

    void ReadNewHeroes()
    {
        if (!CacheFile.IsFileExist(NewHeroFile) || !CacheFile.Read(NewHeroFile, out var text))
            return;
        try
        {
            foreach (var mark in JArray.Parse(text))
                NewHeroRead[mark[0].AsInt()] = mark[1].AsBool();
        }
        catch (Exception e)
        {
            Log.Exception(e, this);
        }
    }
}
