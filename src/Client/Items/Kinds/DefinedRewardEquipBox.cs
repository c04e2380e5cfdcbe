/*
 * Asks the server to open the box, then adds the granted equipment, lowers the box count and
 * applies the item entries before one dialog shows both.
 */
using GameUI;

namespace GameClient;

/// <summary>A box that opens into a fixed set of equipment and items.</summary>
public class DefinedRewardEquipBox(SqliteDataReader reader) : ItemData(reader)
{
    public override void OnUse(int amount, object[] args, Action<bool>? onDone) =>
        Client.DataPack.Request("Bag", "UseDefinedEquipBox", [ID, amount], reply =>
        {
            var pieces = Client.Equip.AddInfos(reply[0]);
            ChangeAmount(-amount);
            var entries = reply[1].AsArray();
            var rewards = RewardItemInfo.ReadRewards(entries);
            // This is handed the list that the dialog shows, so it runs before the dialog opens.
            Client.Bag.ApplyItemAmount(entries, rewards);
            GetItemDialog.Show("恭喜获得以下物品", rewards, pieces, null, true);
        }, onDone);
}
