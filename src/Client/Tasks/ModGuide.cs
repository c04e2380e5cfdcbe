namespace GameClient;

/// <summary>What players are told while they wait.</summary>
public class ModGuide : ClientModule
{
    public readonly List<string> TipTextList = [];

    /// <summary>Another one each time; empty before the tables are read.</summary>
    public string GetTip() => TipTextList.Count == 0 ? "" : TipTextList[RandomStream.Looks.Range(0, TipTextList.Count)];

    public override void InitData(DbAccess db)
    {
        var reader = db.ReadFullTable("LoadTip");
        while (reader.Read())
            TipTextList.Add(reader.GetValue<string>("TipText"));
    }

    public override void ResetData() => TipTextList.Clear();
}
