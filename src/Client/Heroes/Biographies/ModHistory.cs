namespace GameClient;

/// <summary>The chapters of all heroes' biographies.</summary>
public class ModHistory : ClientModule
{
    readonly Dictionary<int, HistoryData> historyList = [];

    public HistoryData? this[int historyID] => historyList.GetValueOrDefault(historyID);

    public override void InitData(DbAccess db)
    {
        foreach (var row in db.Rows("History"))
            historyList.Add(row.GetValue<int>("ID"), new(row));
    }
}
