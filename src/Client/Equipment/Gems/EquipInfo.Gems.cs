/*
 * Keeps a piece's gem sockets as a list of numbers and sends the requests that open, fill, empty
 * or upgrade one. Each operation first checks the local socket value, and a mismatch is logged
 * without a request or a callback. On a reply UpdateGems replaces the whole list, then the bag and
 * the player's values are adjusted and the events go out. StoneInfo wraps single sockets and calls
 * these operations for the UI.
 */
namespace GameClient;

public partial class EquipInfo
{
    public const int SocketCount = 3;
    public const int LockedSocket = -1;
    public const int EmptySocket = 0;

    /// <summary>An upgrade in a socket takes this many gems from the bag; the one in the socket is the third.</summary>
    public const int GemsForUpdate = GemCompoundData.GemsNeeded - 1;

    readonly List<int> gemValues = [];

    /// <summary>For each socket <see cref="LockedSocket"/>, <see cref="EmptySocket"/> or the item id of its gem.</summary>
    public List<int> GetGems => gemValues;

    /// <summary>
    /// Builds new views on every call, so a change made through one view does not show in another
    /// obtained earlier.
    /// </summary>
    public List<StoneInfo> GetStoneInfos => Sockets(gemValues.Count);
    /// <summary>
    /// Locked is -1 and open is 0, so only real item ids count: -1, 0 and a gem id give 1.
    /// </summary>
    public int GemStoneNum => gemValues.Take(SocketCount).Count(value => value > EmptySocket);
    /// <summary>
    /// Also true for an empty list, in line with GetSocket, which treats missing sockets as locked.
    /// </summary>
    public bool IsAllGemsLock => gemValues.Take(SocketCount).All(value => value == LockedSocket);
    public List<string> GemStoneDesc => Sockets(SocketCount).ConvertAll(socket => socket.StoneDesc);

    /// <summary>
    /// The last case covers both a gem that can be upgraded and one that cannot.
    /// </summary>
    public string GetTotalGemStoneDesc() => string.Join('\n', Sockets(SocketCount).Select(socket => socket.State switch
    {
        StoneState.Lock => "未开孔",
        StoneState.Open => "未镶嵌",
        _ => $"<color=red>{socket.StoneData?.Name}:</color>{socket.StoneDesc}",
    }));

    /// <summary>A socket that the piece does not have counts as locked.</summary>
    internal int GetSocket(int index) => index < gemValues.Count ? gemValues[index] : LockedSocket;

    List<StoneInfo> Sockets(int count) => [.. Enumerable.Range(0, count).Select(index => new StoneInfo(index, this))];

    /// <summary>
    /// A piece without socket data starts with three locked sockets.
    /// </summary>
    void ReadGems(JArray? sockets) =>
        Fill(gemValues, sockets is { Count: > 0 } ? sockets : [LockedSocket, LockedSocket, LockedSocket], value => value.AsInt());

    /// <summary>Takes the sockets from a reply and updates the score and the wearer's attributes.</summary>
    public void UpdateGems(JArray? gemArr)
    {
        // The list must be filled first, since the attributes are worked out again from the new
        // gems.
        Fill(gemValues, gemArr, value => value.AsInt());
        OnAttributesChanged();
    }

    public void Trepan(int index, int itemID, Action<bool>? OnDone)
    {
        // OnDone is not called on this path, so a caller must not wait for it to release anything.
        if (GetSocket(index) != LockedSocket)
        {
            Log.Error($"序号:{index}孔已经开过");
            return;
        }
        Request("Trepan", [index, itemID], reply =>
        {
            UpdateGems(reply[0].GetArray());
            // The tool is taken off the bag here, one per opened socket.
            Client.Item[itemID]?.ChangeAmount(-1);
            Client.EventMgr.SendEvent(EventEnum.Equip_TrepanEquip, Data.ID, Index, index, itemID);
        }, OnDone);
    }

    public void Inlay(int index, int itemID, Action<bool>? OnDone)
    {
        if (GetSocket(index) != EmptySocket)
        {
            Log.Error($"序号:{index}未开孔或已经镶嵌");
            return;
        }
        Request("Inlay", [index, itemID], reply =>
        {
            UpdateGems(reply[0].GetArray());
            Client.Item[itemID]?.ChangeAmount(-1);
            ModEquip.SendStaminaChange(ModEquip.SetStamina(reply[1], reply[2]));
            Client.EventMgr.SendEvent(EventEnum.Equip_InlayEquip, Data.ID, Index, index, itemID);
        }, OnDone);
    }

    public void UnInlay(int index, Action<bool>? onDone)
    {
        if (!CheckHasGem(index))
            return;
        Request("UnInlay", [index], reply =>
        {
            // Must be read before UpdateGems, which overwrites the socket; afterwards the id of
            // the removed gem would be lost.
            var gem = Client.Item[GetSocket(index)];
            UpdateGems(reply[0].GetArray());
            gem?.ChangeAmount(1);
        }, onDone);
    }

    /// <param name="itemID">The gem that is in the socket now.</param>
    public void GemUpdate(int index, int itemID, Action<bool>? onDone)
    {
        if (!CheckHasGem(index))
            return;
        Request("GemUpdate", [index, itemID], reply =>
        {
            UpdateGems(reply[0].GetArray());
            // Two come from the bag, as the third is in the socket: a stock of 5 becomes 3. With
            // fewer than 2 the count is left alone instead of going negative.
            if (Client.Item[itemID] is { NowAmount: >= GemsForUpdate } gem)
                gem.ChangeAmount(-GemsForUpdate);
            Client.Me.Gold.SetValue(reply[1].AsLong(), reply[2].AsLong());
            // Stamina is set before either event is sent, so listeners to the first one already
            // read the new gold and stamina.
            var stamina = ModEquip.SetStamina(reply[3], reply[4]);
            Client.EventMgr.SendEvent(EventEnum.Equip_CompoundGem, itemID);
            ModEquip.SendStaminaChange(stamina);
        }, onDone);
    }

    bool CheckHasGem(int index)
    {
        var hasGem = GetSocket(index) > EmptySocket;
        if (!hasGem)
            Log.Error($"序号:{index}未镶嵌宝石");
        return hasGem;
    }
}
