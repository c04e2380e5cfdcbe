/*
 * Holds one gift from a friend and collects or deletes it by request. GetStatus looks at the got
 * flag, then at the cost against what the player owns, and GetItem sends nothing unless the result
 * is CanGet. When a request is answered the gift leaves its friend's GiftDict, so ID must be the
 * key under which FriendInfo stored it.
 */
namespace GameClient;

/// <summary>A gift that waits from a friend. The receiver pays for collecting it.</summary>
public class FriendGiftInfo
{
    public readonly FriendInfo Friend;

    /// <summary>Unique among the gifts of one friend.</summary>
    public readonly int ID;
    public readonly FriendGiftType Type;
    public readonly long Time;

    /// <summary>Null for kinds that this client can't collect.</summary>
    public readonly object? Item;

    public bool IsGot { get; private set; }

    public FriendGiftInfo(FriendInfo friend, int id, JObject json)
    {
        Friend = friend;
        ID = id;
        Type = json["Type"].AsEnum<FriendGiftType>();
        Time = json["Time"].AsLong();
        // Another kind still becomes a gift, but its Item is null and so is its cost.
        if (Type == FriendGiftType.Item)
            Item = new ItemAmount(json["Item"].AsObject());
        else
            Log.Error($"Not supported GiftType: {(int)Type}");
    }

    public ItemAmount? ItemInfo => Item as ItemAmount;

    /// <summary>Null when collecting is free.</summary>
    public ItemAmount? Cost => ItemInfo is { Data.GiveCost: { } price } gift ? new(price.Data, price.Amount * gift.Amount) : null;

    public bool CanGet => GetStatus() == FriendGiftGetStatus.CanGet;

    public FriendGiftGetStatus GetStatus()
    {
        if (IsGot)
            return FriendGiftGetStatus.AlreadyGot;
        // At a price of 5 apiece a gift of 3 costs 15: owning 15 is enough, 14 is not. A free gift
        // passes without a look at any currency.
        if (Cost is not { } cost || cost.Data.NowAmount >= cost.Amount)
            return FriendGiftGetStatus.CanGet;
        return cost.Data.ItemType switch
        {
            ItemType.Gem => FriendGiftGetStatus.NoGem,
            ItemType.RewardGold => FriendGiftGetStatus.NoGold,
            _ => FriendGiftGetStatus.NoCurrency,
        };
    }

    /// <summary>Does nothing, and does not call back, for gifts that are no items.</summary>
    public void Get(Action<bool>? onDone)
    {
        if (Type == FriendGiftType.Item)
            GetItem(onDone);
    }

    public void GetItem(Action<bool>? onDone)
    {
        if (!CanGet)
        {
            onDone?.Invoke(false);
            return;
        }
        Client.DataPack.Request("Friend", "GetItem", [Friend.PlayerID, ID], reply =>
        {
            // The reply carries the amount that is left, so it replaces the local amount and
            // nothing is subtracted. A free gift, or a reply without a number, leaves the currency
            // alone.
            if (Cost is { } cost && reply[0].GetInt() is { } left)
                cost.Data.SetAmount(left, null);
            Client.Bag.ApplyItemAmount(reply[1].GetArray(), null);
            // Remove only takes the gift out of the dictionary. The flag tells those who still
            // hold this object, and GetStatus then answers AlreadyGot.
            IsGot = true;
            Remove();
        }, onDone);
    }

    public void DeleteGift(Action<bool>? onDone)
    {
        // Wider than the check in Get: an Artifact can't be collected but can be deleted. Numbers
        // outside the enum call back with false and send nothing.
        if (Enum.IsDefined(Type))
            Client.DataPack.Request("Friend", "DeleteGift", [Friend.PlayerID, ID], _ => Remove(), onDone);
        else
            onDone?.Invoke(false);
    }

    void Remove() => Friend.GiftDict.Remove(ID);
}
