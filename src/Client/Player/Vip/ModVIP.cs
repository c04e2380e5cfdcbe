namespace GameClient;

/// <summary>The VIP levels and what they allow.</summary>
public class ModVIP : ClientModule
{
    /// <summary>Keyed by level, from 0 without gaps.</summary>
    public readonly SortedList<int, VIPLevelData> VIPList = [];

    public int MaxLevel => VIPList.Count - 1;

    public override void InitData(DbAccess db)
    {
        foreach (var row in db.Rows("VIP"))
            VIPList.Add(row.GetValue<int>("VipLevel"), new(row));
    }

    public override void ResetData() => VIPList.Clear();
}
