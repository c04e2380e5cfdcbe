namespace GameClient;

/// <summary>The VIP levels and what they allow.</summary>
public class ModVIP : ClientModule
{
    /// <summary>From 0 on, without gaps.</summary>
    public readonly SortedList<int, VIPLevelData> VIPList = [];

    public int MaxLevel => VIPList.Count - 1;

    public override void InitData(DbAccess db)
    {
        var reader = db.ReadFullTable("VIP");
        while (reader.Read())
            VIPList.Add(reader.GetValue<int>("VipLevel"), new(reader));
    }

    public override void ResetData() => VIPList.Clear();
}
