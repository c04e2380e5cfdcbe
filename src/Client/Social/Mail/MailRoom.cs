/*
 * Guards the claiming of mail attachments: Check measures items and equipment pieces against the
 * bags, then either runs the caller's take action or has OfferRooms ask about extending one bag.
 * Extending a bag does not claim anything; the player has to start the claim again, which runs the
 * check anew.
 */
namespace GameUI;

/// <summary>Makes sure that the attachments of mails fit into the bags.</summary>
static class MailRoom
{
    /// <summary>Calls <paramref name="take"/> when everything fits; otherwise offers to extend the first bag that is too small.</summary>
    public static void Check(List<Mail> mails, bool namesBag, Action take)
    {
        var items = mails.SelectMany(mail => mail.Attachment).ToList();
        // Equipment pieces are kept apart from the item attachments, so their shortage is worked
        // out separately from the check below.
        var piecesOver = Client.Bag.GetBagInfoByType(ItemClass.Equipment)!.Lacking(mails.Sum(mail => mail.EquipAttach.Count));
        Client.Bag.CheckBagRooms(items, (fits, equipment, consumable, material) =>
        {
            // Comes before fits, which covers only the items: with 3 pieces over, the offer is for
            // 3 spaces even if all items fit.
            if (piecesOver > 0)
                OfferRooms(ItemClass.Equipment, piecesOver, namesBag);
            else if (fits)
                take();
            else if (equipment > 0)
                OfferRooms(ItemClass.Equipment, equipment, namesBag);
            else if (consumable > 0)
                OfferRooms(ItemClass.Consumable, consumable, namesBag);
            else if (material > 0)
                OfferRooms(ItemClass.Material, material, namesBag);
        });
    }

    static void OfferRooms(ItemClass kind, int rooms, bool namesBag)
    {
        var bag = Client.Bag.GetBagInfoByType(kind)!;
        var text = $"{(namesBag ? bag.Data.Name : "")}背包格子空余为{bag.RemainRoom}，需要扩展{rooms}格空间，是否前往扩充或仅选择需要的物品领取";
        NoticeTip.Ask(text, "前往扩充", "我再想想", () => BagExtendDialog.Show(bag, rooms, OnExtended), null);
    }

    static void OnExtended(bool success)
    {
        if (success)
            TextTip.Show("背包扩展成功,点击领取");
    }
}
