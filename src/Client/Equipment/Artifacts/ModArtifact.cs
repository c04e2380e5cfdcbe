/*
 * Keeps the artifact tables apart from the owned artifacts: InitData loads the tables, InitInfo
 * fills Infos from the player's data, and ResetInfo empties Infos alone. AddInfo and RemoveInfo
 * change it afterwards, and Check removes what the server names. Client.Me.Artifact refers to the
 * main artifact, so InitInfo and RemoveInfo keep it in step with Infos.
 */
namespace GameClient;

/// <summary>The artifact tables and the artifacts that the player owns.</summary>
public class ModArtifact : ClientModule
{
    public readonly SortedDictionary<int, ArtifactLevelData> Levels = [];
    public readonly SortedDictionary<int, ArtifactGradeData> Grades = [];
    public readonly Dictionary<int, ArtifactSkillData> Skills = [];
    public readonly Dictionary<int, ArtifactData> Datas = [];

    /// <summary>By kind, then by index. Indexes start at 1.</summary>
    public readonly Dictionary<int, SortedDictionary<int, ArtifactInfo>> Infos = [];

    public BagItemInfo ArtifactBreachMat { get; private set; }

    public ArtifactData? this[int id] => Datas.GetValueOrDefault(id);
    /// <summary>
    /// Counts rows, so it equals the highest level only while the table numbers its levels from 1
    /// without gaps.
    /// </summary>
    public int MaxLevel => Levels.Count;

    IEnumerable<ArtifactInfo> All => Infos.Values.SelectMany(kind => kind.Values);

    public SystemFunc? GetFunc() => Client.FuncMgr.GetFunc("Artifact");
    public List<ArtifactGradeData> GetRatingList() => [.. Grades.Values];

    /// <param name="rating">A grade, or 0 for all.</param>
    public List<ArtifactData> GetDataList(int rating) => rating == 0
        ? [.. Datas.Values.OrderBy(data => data.Grade.Grade).ThenBy(data => data.ID)]
        : [.. Datas.Values.Where(data => data.Grade.Grade == rating)];

    /// <param name="id">A kind, or 0 for all.</param>
    public List<ArtifactInfo> GetInfoSortByLevel(int id) => [.. All
        .Where(info => id == 0 || info.Data.ID == id)
        .OrderByDescending(info => info.IsMain)
        .ThenByDescending(info => info.Level.Level)
        .ThenByDescending(info => info.Level.Exp)
        .ThenBy(info => info.Data.Grade.Grade)
        .ThenBy(info => info.Data.IsMat)
        .ThenBy(info => info.Data.ID)];

    /// <param name="isPositive">True puts the most valuable first, false the best food.</param>
    public List<ArtifactInfo> GetInfoSortByMat(bool isPositive)
    {
        // False sorts before true. With isPositive, non-materials lead, then low grade numbers,
        // then high Exp; without it, materials lead and the sign reverses grade and Exp. ID
        // ascends either way.
        var sign = isPositive ? 1 : -1;
        return [.. All
            .OrderBy(info => info.Data.IsMat == isPositive)
            .ThenBy(info => sign * info.Data.Grade.Grade)
            .ThenByDescending(info => sign * info.Level.Exp)
            .ThenBy(info => info.Data.ID)];
    }

    /// <summary>
    /// Looking up an unknown kind gives null and adds no entry, unlike KindOf.
    /// </summary>
    public ArtifactInfo? GetInfo(int id, int index) => Infos.GetValueOrDefault(id)?.GetValueOrDefault(index);
    public int GetArtifactAmount(int id) => Infos.GetValueOrDefault(id)?.Count ?? 0;

    /// <summary>An artifact without an index gets the lowest free one.</summary>
    public void AddInfo(ArtifactInfo info)
    {
        var kind = KindOf(info.Data.ID);
        // Count + 1 candidates always include a free one: with 1, 2 and 4 taken the result is 3,
        // with 1, 2 and 3 taken it is 4.
        if (info.Index == 0)
            info.Index = Enumerable.Range(1, kind.Count + 1).First(index => !kind.ContainsKey(index));
        if (kind.ContainsKey(info.Index))
            Log.Error($"Artifact, id={info.Data.ID}, index={info.Index} exists!");
        // Stored before the event goes out, so that its receivers can already find the artifact
        // with GetInfo.
        kind[info.Index] = info;
        Client.EventMgr.SendEvent(EventEnum.Artifact_Add, info.Data.ID, info.Index);
    }

    public void RemoveInfo(int id, int index)
    {
        if (GetInfo(id, index) is not { } info)
            return;
        Infos[id].Remove(index);
        if (info.IsMain)
            Client.Me.Artifact = null;
    }

    /// <summary>Lets the server take away the artifacts whose time is over. When there is none, nobody is called back.</summary>
    public void Check(Action<bool>? ondone)
    {
        var ended = All.Where(info => info.HasEnded).ToList();
        if (ended.Count == 0)
            return;
        // Sends kinds without indexes, so two ended artifacts of kind 7 give [7, 7]. The pairs of
        // kind and index in the reply decide which ones are removed.
        JArray ids = [.. ended.Select(info => info.Data.ID)];
        Client.DataPack.Request("Artifact", "Check", [ids], reply =>
        {
            foreach (var pair in reply[0].AsArray().ToList(entry => entry.AsArray()))
                RemoveInfo(pair[0].AsInt(), pair[1].AsInt());
        }, ondone);
    }

    public override void InitData(DbAccess db)
    {
        db.Read("ArtifactLevel", Levels, row => new(row), "Level");
        db.Read("ArtifactGrade", Grades, row => new(row), "Grade");
        db.Read("ArtifactSkill", Skills, row => new(row));
        db.Read("Artifact", Datas, row => new(row));
    }

    public override void InitInfo(JObject json)
    {
        ArtifactBreachMat = MeInfo.Holding(ItemType.ArtifactBreachMat);
        foreach (var kind in json["Artifact"].OptObject())
            foreach (var entry in kind.AsObject())
            {
                // The JSON is nested like Infos: the outer names are kinds, the inner ones
                // indexes.
                var info = new ArtifactInfo(entry.AsObject(), int.Parse(entry.Name!));
                if (!info.HasEnded)
                    KindOf(int.Parse(kind.Name!))[info.Index] = info;
            }
        // Must follow the loop: it swaps the main artifact for the instance in Infos, so that both
        // places share one object. If it has ended, the loop skipped it and this becomes null.
        if (Client.Me.Artifact is { } main)
            Client.Me.Artifact = GetInfo(main.Data.ID, main.Index);
    }

    public override void ResetInfo() => Infos.Clear();

    /// <summary>
    /// Adds an empty kind on first use and returns that same dictionary, so callers can write to it
    /// directly.
    /// </summary>
    SortedDictionary<int, ArtifactInfo> KindOf(int id) => Infos.TryGetValue(id, out var kind) ? kind : Infos[id] = [];
}
