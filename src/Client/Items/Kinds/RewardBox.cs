namespace GameClient;

/// <summary>A box that opens into items.</summary>
public class RewardBox(SqliteDataReader reader) : ItemData(reader)
{
    public override void OnUse(int amount, object[] args, Action<bool>? onDone) => BoxOpening.Open(this, "UseRewardBox", amount, onDone);
}
