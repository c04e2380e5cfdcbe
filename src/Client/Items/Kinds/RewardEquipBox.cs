using GameUI;

namespace GameClient;

/// <summary>A box that opens into a piece of equipment.</summary>
public class RewardEquipBox(SqliteDataReader reader) : ItemData(reader)
{
    public override void OnUse(int amount, object[] args, Action<bool>? onDone) => Client.DataPack.Request("Bag", "UseEquipBox", [ID, amount], reply =>
    {
        var pieces = Client.Equip.AddInfos(reply[0]);
        ChangeAmount(-amount);
        GetItemDialog.Show("恭喜获得以下装备", pieces, null, true);
    }, onDone);
}
