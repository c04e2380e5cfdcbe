namespace GameClient;

/// <summary>Gold, which the player holds outside the bags.</summary>
public class RewardGold(SqliteDataReader reader) : ItemData(reader)
{
    public override int NowAmount => (int)Client.Me.Gold.NowValue;

    /// <summary>For replies that tell the new amount of whatever a price was paid in.</summary>
    public override void SetAmount(int amount, JArray? arr) => Client.Me.Gold.ChangeValue(amount - NowAmount);

    public override void Sync(JArray arr, List<RewardItemInfo> items) => Client.Me.Gold.SetValue(arr[1].AsLong(), arr[2].AsLong());
}
