/*
 * Adds experience, gifts and login time to a player and sends the requests that pass between
 * friends. InitInfo reads the state from JSON, and the requests change it in their reply handlers.
 * GiftDict is shared with the gifts in it, which remove themselves once collected or deleted.
 * NotifyMark follows ReceivedExp only when CheckNotify is called.
 */
namespace GameClient;

/// <summary>A friend with the experience and the gifts that wait from them, or a player on the black list.</summary>
public class FriendInfo : PlayerInfo
{
    /// <summary>Lit while experience waits.</summary>
    public readonly NotifyMark NotifyMark = new();
    public long LoginTime;
    public int ReceivedExp;
    public readonly Dictionary<int, FriendGiftInfo> GiftDict = [];

    public bool IsBlackFriend => IsInBlackList;
    public bool CanSendExp => !IsBlackFriend && !TodaySendExp;
    public bool HasGift => GiftDict.Count > 0;

    /// <summary>
    /// Kept in the daily values, in the "Friend" object under "SendExp_" and the player's id, so
    /// each friend has a separate flag. A missing flag reads as false.
    /// </summary>
    public bool TodaySendExp
    {
        get => Client.System.DailyValue["Friend"].OptObject()["SendExp_" + PlayerID].OptBool(false);
        set
        {
            var today = Client.System.DailyValue["Friend"].OptObject();
            today["SendExp_" + PlayerID] = value;
            // Storing the object again keeps the flag even when there was no "Friend" entry
            // before.
            Client.System.DailyValue["Friend"] = today;
        }
    }

    public override void InitInfo(JObject json)
    {
        base.InitInfo(json);
        LoginTime = json["LoginTime"].OptLong(0);
        ReceivedExp = json["ReceivedExp"].OptInt(0);
        // InitInfo can run again on the same object; gifts missing from the new data must not
        // stay.
        GiftDict.Clear();
        foreach (var gift in json["Gift"].OptObject())
            AddGift(int.Parse(gift.Name!), gift.AsObject());
    }

    internal FriendGiftInfo AddGift(int id, JObject json) => GiftDict[id] = new(this, id, json);

    public void CheckNotify() => NotifyMark.ChangeNotify(ReceivedExp > 0);

    /// <summary>
    /// The sort works on a new list, so callers can collect or delete gifts while they walk through
    /// it.
    /// </summary>
    public List<FriendGiftInfo> GetGiftList() => SortGiftList([.. GiftDict.Values]);

    /// <summary>Sorts in place, the newest gift first.</summary>
    public static List<FriendGiftInfo> SortGiftList(List<FriendGiftInfo> gifts)
    {
        gifts.Sort((left, right) => right.Time.CompareTo(left.Time));
        return gifts;
    }

    public void SendExp(Action<bool>? onDone)
    {
        // Prepared before the request goes out, so that the flag belongs to the day of sending
        // even if the reply comes on the next one.
        var count = Client.System.OnlyToday(() => TodaySendExp = true);
        Client.DataPack.Request("Friend", "SendExp", [PlayerID], _ =>
        {
            count();
            Client.EventMgr.SendEvent(EventEnum.Friend_OnSendExp);
        }, onDone);
    }

    public void GetExp(Action<bool>? onDone) => Client.DataPack.Request("Friend", "GetExp", [PlayerID], reply =>
    {
        ReceivedExp = 0;
        Client.Bag.ApplyItemAmount(reply[0].GetArray(), null);
    }, onDone);

    public void GiveItem(ItemData item, int amount, Action<bool>? onDone)
    {
        if (!item.CanGive || item.NowAmount < amount)
        {
            onDone?.Invoke(false);
            return;
        }
        Client.DataPack.Request("Friend", "GiveItem", [PlayerID, item.ID, amount], reply =>
        {
            // The reply holds the amount that is left, not the amount given.
            item.SetAmount(reply[0].AsInt(), null);
            Client.EventMgr.SendEvent(EventEnum.Friend_SendGift, this, item.ID, amount);
        }, onDone);
    }

    /// <summary>Ends the friendship. The removal arrives as a push.</summary>
    public void Delete(Action<bool>? onDone) => Client.DataPack.Request("Friend", "Delete", [PlayerID], onDone: onDone);
}
