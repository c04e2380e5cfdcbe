namespace GameClient;

/// <summary>Gold, which the player holds outside the bags.</summary>
public class RewardGold(SqliteDataReader reader) : ItemData(reader)
{
    public override int NowAmount => (int)Client.Me.Gold.NowValue;
    public override void Sync(JArray arr, List<RewardItemInfo> items) => Client.Me.Gold.SetValue(arr[1].AsLong(), arr[2].AsLong());
}
