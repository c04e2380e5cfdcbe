namespace GameClient;

/// <summary>A reward that grants pieces of equipment.</summary>
public class RewardEquip(SqliteDataReader reader) : ItemData(reader)
{
    public override void Sync(JArray arr, List<RewardItemInfo> items) => Client.Equip.AddInfos(arr[2]);
}
