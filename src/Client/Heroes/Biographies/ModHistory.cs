/*
 * Reads the History table by ID; icons and skills must be loaded first, because HistoryData looks
 * them up while being built.
 */
namespace GameClient;

/// <summary>The chapters of all heroes' biographies.</summary>
public class ModHistory : ClientModule
{
    readonly Dictionary<int, HistoryData> historyList = [];

    public HistoryData? this[int historyID] => historyList.GetValueOrDefault(historyID);

    public override void InitData(DbAccess db) => db.Read("History", historyList, row => new(row));
}
