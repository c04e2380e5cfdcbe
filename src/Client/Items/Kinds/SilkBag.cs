namespace GameClient;

/// <summary>A pouch that opens like a <see cref="RewardBox"/>.</summary>
public class SilkBag(SqliteDataReader reader) : ItemData(reader)
{
    public override void OnUse(int amount, object[] args, Action<bool>? onDone) => BoxOpening.Open(this, "UseSilkBag", amount, onDone);
}
