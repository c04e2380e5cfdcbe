/*
 * Keeps a player's friends, requests and blocked players in objects keyed by player id, and passes
 * daily energy and item gifts between friends. A friend entry holds what waits for its owner:
 * energy in ReceivedExp, items in Gift. Where World.FindPlayer finds the other player, both sides
 * hold an entry and must change together; otherwise only the caller's side exists. Request leads
 * to Accept or Refuse, and Befriend makes the friendship on either path. Most changes are also
 * pushed to the clients concerned.
 */
using System.ComponentModel;
using Server.Game;

namespace Server.Modules;

enum FriendCode
{
    [Description("好友数量已达上限")] Full = 4601,
    [Description("对方的好友数量已达上限")] OtherFull = 4602,
    [Description("对方已在申请列表之中")] AlreadyAsked = 4603,
    [Description("没有可领取的活力")] NothingWaits = 4604,
}

/// <summary>The thirty who are always there accept at once and return what they are sent each day; all others are asked.</summary>
sealed class FriendModule : Module
{
    const int Proposals = 6;
    const int LogsKept = 50;

    JsonObject Friends => Me.Friends;
    JsonObject Requests => RequestsTo(Me);
    JsonObject Blocked => Me.Blocked;

    protected internal override void OnGrown()
    {
        // The index sets each login an hour further back, and only the first two friends have
        // energy waiting.
        foreach (var (i, friend) in World.Grown.Friends.Index())
            Friends[Resident(friend)] = new JsonObject { ["LoginTime"] = Now - 3600 * i, ["ReceivedExp"] = i < 2 ? 2 : 0 };
        Friends.Object(Resident(World.Grown.Friends[0]))["Gift"] = new JsonObject
        {
            ["1"] = new JsonObject { ["Type"] = 1, ["Time"] = Now - 7200, ["Item"] = new JsonObject { ["ID"] = 30401, ["Amount"] = 5 } },
        };
        foreach (var (player, secondsAgo) in World.Grown.Requests)
            Requests[Resident(player)] = new JsonObject { ["Time"] = Now - secondsAgo };
        foreach (var player in World.Grown.Blocked)
            Blocked[Resident(player)] = true;
        Remember(Me, false, Resident(3), 30401, 5);
        Remember(Me, true, Resident(6), 30300, 10);
        // Remember stamps the current time on both entries, so the first is set back a day
        // afterwards.
        Me.Notes.List("GiftLog")[0]!["Time"] = Now - GameDay.Length;
    }

    /// <summary>
    /// Clears the three places that hold the id; a blocked id left behind would show up as a null
    /// profile in GetMyBlackFriends.
    /// </summary>
    protected internal override void OnPlayerGone(string player)
    {
        Friends.Remove(player);
        Requests.Remove(player);
        Blocked.Remove(player);
    }

    /// <summary>[friends, requests].</summary>
    public object?[] GetMyFriends() => [Friends.Select(friend => Told(friend.Key, friend.Value)), Requests.Select(request => Told(request.Key, request.Value))];

    public object?[] GetMyBlackFriends() => [Blocked.Select(player => People.Profile(player.Key))];

    /// <param name="name">A name, part of a name or an id. An empty string returns suggestions.</param>
    public object?[] Find(string name) => [name == "" ? Proposed(Proposals) : Others.Where(other => other["ID"].Text() == name || other["Nickname"].Text().Contains(name)).Take(20)];

    /// <summary>
    /// Without ids it returns random suggestions. Otherwise null ids and ids without a profile are
    /// dropped, so the answer can be shorter than the request.
    /// </summary>
    public object?[] GetPlayer(int count, string[] players) => [players.Length == 0 ? Proposed(count) : players.OfType<string>().Select(People.Profile).OfType<JsonObject>()];

    public void Request(string player)
    {
        if (player == Me.ID || Friends.ContainsKey(player) || People.Profile(player) is null)
            Fail(Code.BadRequest);
        if (IsFull(Me))
            Fail(FriendCode.Full);
        // Someone FindPlayer does not find cannot answer, so the friendship starts at once. A
        // player who has blocked the caller receives nothing, and the caller gets no error.
        if (World.FindPlayer(player) is not { } other)
            Befriend(player);
        else if (RequestsTo(other).ContainsKey(Me.ID))
            Fail(FriendCode.AlreadyAsked);
        else if (!other.Blocked.ContainsKey(Me.ID))
        {
            RequestsTo(other)[Me.ID] = new JsonObject { ["Time"] = Now };
            Push(player, "Friend.OnRequest", Told(Me.ID, RequestsTo(other)[Me.ID]));
        }
    }

    public void Accept(string player)
    {
        // The result is kept for later because the friendship is checked first: when the other
        // side has accepted, Befriend has already removed this request.
        var hasAsked = Requests.Remove(player);
        if (Friends.ContainsKey(player))
            return; // The other one has said yes first.
        if (!hasAsked)
            Fail(Code.BadRequest);
        if (IsFull(Me))
            Fail(FriendCode.Full);
        // The asker had room when asking, but may have filled the list since.
        if (World.FindPlayer(player) is { } other && IsFull(other))
            Fail(FriendCode.OtherFull);
        Befriend(player);
    }

    /// <summary>
    /// Removes the entry that AlreadyAsked looks for, so the same player can ask again. The asker
    /// is not told.
    /// </summary>
    public void Refuse(string player) => Requests.Remove(player);

    public void Delete(string player)
    {
        if (!Friends.Remove(player, out var friend))
            Fail(Code.NoSuchPlayer);
        if (World.FindPlayer(player) is { } other)
        {
            // Each entry holds the gifts sent by the other side, so the caller's entry goes back
            // to the other player and the other's entry to the caller. Energy still waiting is
            // dropped with the entries.
            other.Friends.Remove(Me.ID, out var me);
            ReturnGifts(other, friend);
            ReturnGifts(Me, me);
        }
        Push(Me.ID, "Friend.OnDelete", player);
        Push(player, "Friend.OnDelete", Me.ID);
    }

    /// <summary>Gifts that still wait when a friendship ends go back to their giver.</summary>
    void ReturnGifts(Player giver, JsonNode? entry)
    {
        // Matches only when at least one gift waits, so a missing entry or an empty one sends no
        // letter.
        if (entry?["Gift"] is JsonObject { Count: > 0 } gifts)
            SendLetter(giver, "退回的礼物", "小钟", "这些礼物没有人来收，小钟替你拿回来啦。",
                gifts.Select(gift => gift.Value!["Item"]!).Select(item => new Pair(item["ID"].Int(), item["Amount"].Long())));
    }

    public void AddBlackList(string player)
    {
        if (player == Me.ID || People.Profile(player) is null)
            Fail(Code.NoSuchPlayer);
        // The blocked list shares its limit with the friend list, though the two are counted
        // apart.
        if (Blocked.Count >= Limit(Me))
            Fail(Code.AtLimit);
        // Ending the friendship through Delete also returns the waiting gifts and tells both
        // clients.
        if (Friends.ContainsKey(player))
            Delete(player);
        Blocked[player] = true;
        Push(Me.ID, "Friend.OnNewBlackList", People.Profile(player));
    }

    public void DeleteBlackList(string player)
    {
        Blocked.Remove(player);
        Push(Me.ID, "Friend.OnBlackListDelete", player);
    }

    public void SendExp(string player)
    {
        // Called only to refuse when the two are not friends, before the day's sending is used up.
        Friend(player);
        TakeOnce(Me.Today.Object("Friend"), $"SendExp_{player}");
        // A found player gets the energy in their own entry about the caller. Anyone else returns
        // it at once, so it lands in the caller's entry.
        if (World.FindPlayer(player) is { } other)
            Receive(other, Me.ID);
        else
            Receive(Me, player);
    }

    void Receive(Player receiver, string sender)
    {
        if (receiver.Friends[sender] is not JsonObject friend)
            return;
        // Adds up to a ceiling: if 2 are sent and 5 is the maximum, 4 waiting become 5, not 6.
        var waiting = (long)Math.Min(friend["ReceivedExp"].Long() + Tables.Misc("Friend.SendExpAmount"), Tables.Misc("Friend.SendExpMaxAmount"));
        friend["ReceivedExp"] = waiting;
        Push(receiver.ID, "Friend.OnReceiveExp", sender, waiting);
    }

    public object?[] GetExp(string player)
    {
        var friend = Friend(player);
        // Checked before the count below, so that an empty entry does not cost one of the day's
        // collections.
        if (friend["ReceivedExp"].Long() < 1)
            Fail(FriendCode.NothingWaits);
        // The count includes this collection: with a limit of 10 the tenth passes and the eleventh
        // is refused. One collection takes all that waits from this friend.
        if (Me.Today.Object("Friend").Count("GotExp") > Tables.Misc("Friend.DailyGetExpLimit"))
            Fail(Code.NoTimesLeft);
        Give((int)Tables.Misc("Friend.SendExpID"), friend["ReceivedExp"].Long());
        friend["ReceivedExp"] = 0;
        return [Changes()];
    }

    public object?[] GiveItem(string player, int item, int amount)
    {
        Friend(player);
        // An unknown item yields null, which is not true either, so it is refused like one that
        // cannot be given.
        if (amount < 1 || Tables["Item"].Find(item)?.Is("CanGive") != true)
            Fail(Code.BadRequest);
        Pay(item, amount);
        Remember(Me, true, player, item, amount);
        // Without a stored player on the other side the item is still paid and logged, but no gift
        // waits anywhere.
        if (World.FindPlayer(player) is { } other && other.Friends[Me.ID] is JsonObject me)
        {
            // The number counts up in the receiver's entry instead of following the number of
            // waiting gifts, so taking one does not make the next reuse a waiting gift's id.
            var id = me.Count("LastGift");
            var gift = new JsonObject { ["Type"] = 1, ["Time"] = Now, ["Item"] = new JsonObject { ["ID"] = item, ["Amount"] = amount } };
            me.Object("Gift")[id.Key()] = gift;
            Remember(other, false, Me.ID, item, amount);
            Push(player, "Friend.OnReceiveGift", Me.ID, id, gift);
        }
        return [Amount(item)];
    }

    /// <summary>[what is left of the price's currency, changes].</summary>
    public object?[] GetItem(string player, int gift)
    {
        if (Friend(player).Object("Gift")[gift.Key()]?["Item"] is not { } given)
            throw new Refusal(Code.AlreadyTaken);
        Friend(player).Object("Gift").Remove(gift.Key());
        var item = Tables["Item"].Find(given["ID"].Int())!;
        object? left = null;
        // A currency id of 0 means the gift is free, and the first value returned stays null.
        // Otherwise the price is per piece: 5 pieces at 3 each cost 15.
        if (item.Int("GiveCostID") is > 0 and var currency)
        {
            Pay(currency, item.Int("GiveCostAmount") * given["Amount"].Long());
            left = Amount(currency);
        }
        Give(item.ID, given["Amount"].Long());
        Push(player, "Friend.OnGiftGet", Me.ID);
        return [left, Changes()];
    }

    public void DeleteGift(string player, int gift) => Friend(player).Object("Gift").Remove(gift.Key());

    public object?[] GetLog() => [Me.Notes.List("GiftLog")];

    IEnumerable<JsonObject> Others => People.All().Where(other => other["ID"].Text() != Me.ID && other["Nickname"].Text() != "");

    /// <summary>
    /// Needs a table row for the player's level.
    /// </summary>
    int Limit(Player player) => Tables["Player"].Find(player.Level)!.Int("FriendLimit");
    /// <summary>
    /// Requests lie with the player who was asked, so the asker writes into the other's notes.
    /// </summary>
    static JsonObject RequestsTo(Player player) => player.Notes.Object("FriendRequests");
    bool IsFull(Player player) => player.Friends.Count >= Limit(player);

    /// <summary>
    /// Serves as lookup and as guard: callers that ignore the result rely on the refusal.
    /// </summary>
    JsonObject Friend(string player) => Friends[player] as JsonObject ?? throw new Refusal(Code.NoSuchPlayer);

    IEnumerable<JsonObject> Proposed(int count)
    {
        // Copied to an array because Shuffle reorders it in place. Fewer than count come back when
        // there are not enough strangers.
        var strangers = Others.Where(other => other["ID"].Text() is var id && !Friends.ContainsKey(id) && !Blocked.ContainsKey(id)).ToArray();
        Chance.Shuffle(strangers);
        return strangers.Take(count);
    }

    /// <summary>
    /// Checks neither limits nor an existing friendship. Callers must do so first, since a new
    /// entry would overwrite the old one together with its waiting gifts.
    /// </summary>
    void Befriend(string player)
    {
        Friends[player] = new JsonObject { ["LoginTime"] = Now };
        Requests.Remove(player);
        Push(Me.ID, "Friend.OnNewFriend", Told(player, Friends[player]));
        if (World.FindPlayer(player) is not { } other)
            return;
        other.Friends[Me.ID] = new JsonObject { ["LoginTime"] = Now };
        // Requests are removed on both sides, which also settles the case where each had asked the
        // other.
        RequestsTo(other).Remove(Me.ID);
        Push(player, "Friend.OnNewFriend", Told(Me.ID, other.Friends[Me.ID]));
    }

    /// <summary>A player's profile with what is kept about them.</summary>
    JsonObject Told(string player, JsonNode? kept)
    {
        var told = People.Profile(player) ?? [];
        // Kept values win over profile values of the same name. They are cloned because a JSON
        // node can have only one parent.
        foreach (var (name, value) in kept!.AsObject())
            told[name] = value?.DeepClone();
        return told;
    }

    /// <summary>
    /// Stores the nickname as text, so the log does not depend on a later profile lookup. The other
    /// player must have a profile at this moment.
    /// </summary>
    void Remember(Player whose, bool gave, string other, int item, int amount) => whose.Notes.List("GiftLog").Append(new JsonObject
    {
        ["Self"] = gave, ["Time"] = Now, ["Player"] = People.Profile(other)!["Nickname"].Text(), ["Count"] = amount.Key(), ["Type"] = item,
    }, LogsKept);
}
