namespace GameClient;

/// <summary>The player's slots in one bag.</summary>
public class BagInfo(int ExtendRoom, int UseRoom, BagData Data)
{
    public readonly BagData Data = Data;

    /// <summary>The number of purchased slots.</summary>
    public int ExtendRoom { get; private set => field = Math.Min(value, Data.MaxRoom); } = Math.Min(ExtendRoom, Data.MaxRoom);

    /// <summary>More than there are when rewards have filled the bag beyond its slots.</summary>
    public int UsedRoom = UseRoom;

    public int AllRoom => Data.BaseRoom + ExtendRoom;
    public int RemainRoom => Math.Max(0, AllRoom - UsedRoom);

    /// <summary>The slots that can still be bought.</summary>
    public int RoomsForSale => Data.MaxRoom - AllRoom;

    /// <summary>Returns the slots that must be bought before so many more are free. It is 0 or less when they are free now.</summary>
    public int Lacking(int rooms) => rooms > 0 ? UsedRoom + rooms - AllRoom : -RemainRoom;

    /// <summary>Occupies slots, or frees them if the delta is negative.</summary>
    public void UseRoom(int delta) => UsedRoom = Math.Max(0, UsedRoom + delta);

    /// <summary>Returns the price of extra slots, which rises with each one. Returns 0 for currencies other than gems.</summary>
    public long GetExtendCost(int room, ItemType costType)
    {
        var sum = 0L;
        if (costType == ItemType.Gem)
            for (var i = 0; i < room; i++)
                sum += (long)((float)(ExtendRoom + i) / 20f * Data.Value_A + Data.Value_B);
        return sum;
    }

    public void Extend(int room, Action<bool>? OnDone) => Client.DataPack.Request(
        "Bag", "ExtendBags", [new JArray { new JArray { Data.BagID, room } }, Client.Me.Gem.Data.ID], reply =>
        {
            Client.Bag.ApplyItemAmount(reply[0].GetArray(), null);
            Client.Bag.ApplyBagInfo(reply[1].GetArray());
            Client.EventMgr.SendEvent(EventEnum.Bag_ExtendBags);
        }, OnDone);

    /// <param name="js">[bag, bought slots, used slots]. An entry for another bag is ignored.</param>
    public void SetInfo(JArray js)
    {
        if (js[0].AsInt() == Data.BagID)
            (ExtendRoom, UsedRoom) = (js[1].AsInt(), js[2].AsInt());
    }

    public void SetInfo(JObject jb) => (ExtendRoom, UsedRoom) = (jb["ExtendRoom"].AsInt(), jb["UseRoom"].AsInt());
}
