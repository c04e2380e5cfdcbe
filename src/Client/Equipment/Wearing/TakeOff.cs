namespace GameUI;

/// <summary>The checks and the question that come before a piece is taken off.</summary>
public static class TakeOff
{
    /// <summary>Offers to extend the equipment bag when it is full.</summary>
    public static bool CheckRoom() => RoomCheck.FitsPieces(1);

    /// <param name="takeOff">Called unless room is lacking, with whether the gems come out too.</param>
    public static void Ask(EquipInfo piece, Action<bool> takeOff)
    {
        if (!CheckRoom())
            return;
        if (piece.GemStoneNum < 1)
            takeOff(false);
        else
            NoticeTip.Ask("是否同时卸下装备上的宝石？", "卸", "不卸", () => WhenGemsFit([piece], () => WhenRoom(true)), () => WhenRoom(false));

        // The bag may fill while the question is open.
        void WhenRoom(bool withGems)
        {
            if (CheckRoom())
                takeOff(withGems);
        }
    }

    /// <summary>Goes on when the bags have room for the gems of these pieces; else offers to extend them.</summary>
    public static void WhenGemsFit(List<EquipInfo> pieces, Action goOn)
    {
        List<ItemAmount> gems = [.. pieces.SelectMany(piece => piece.GetGems).Where(gem => gem > 0).Select(gem => new ItemAmount(gem, 1))];
        Client.Bag.CheckBagRooms(gems, (fits, _, consumable, material) =>
        {
            if (fits)
                goOn();
            else if (consumable > 0)
                RoomCheck.OfferRooms(ItemClass.Consumable, consumable);
            else
                RoomCheck.OfferRooms(ItemClass.Material, material);
        });
    }
}
