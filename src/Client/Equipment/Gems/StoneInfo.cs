namespace GameClient;

/// <summary>A view of one gem socket of a piece. It follows only its own operations; get a new one after any other change.</summary>
public class StoneInfo
{
    /// <summary>Lit while the gem can be upgraded.</summary>
    public readonly NotifyMark NotifyMark = new();
    public readonly int Index;
    public readonly EquipInfo Info;

    public StoneInfo(int index, EquipInfo info)
    {
        Index = index;
        Info = info;
        var value = info.GetSocket(index);
        State = value switch
        {
            EquipInfo.LockedSocket => StoneState.Lock,
            EquipInfo.EmptySocket => StoneState.Open,
            _ => StoneState.Inlay,
        };
        if (HasGem)
            StoneData = Client.Item[value];
        if (StoneData is { ItemType: not ItemType.EquipGemItem })
            Log.Error($"宝石物品错误 : {value}，请检查");
        CheckState();
    }

    public StoneState State { get; private set; }

    /// <summary>The gem in the socket, or null.</summary>
    public ItemData? StoneData { get; private set; }

    public bool HasGem => State is StoneState.Inlay or StoneState.CanUpdate;

    public string StoneDesc => State switch
    {
        StoneState.Lock => "不可镶嵌",
        StoneState.Open => "可镶嵌",
        _ => Client.Equip.GetGemData(StoneData?.ID ?? 0)?.Desc ?? "",
    };

    public void CheckState()
    {
        var canUpdate = State == StoneState.Inlay
            && StoneData is { NowAmount: >= EquipInfo.GemsForUpdate }
            && Client.Equip.GetGemCompoundData(StoneData.ID) is { GetNextItem: not null } compound
            && Client.Me.Gold.NowValue >= compound.GoldCost
            && Client.Me.Stamina.NowValue >= compound.StaminaCost;
        if (canUpdate)
            State = StoneState.CanUpdate;
        NotifyMark.ChangeNotify(canUpdate);
    }

    /// <summary>Opens a locked socket with a trepan item.</summary>
    public void Trepan(int itemID, Action<bool>? onDone)
    {
        if (State != StoneState.Lock)
            Log.Error($"Index : {Index}已经开过孔，请检查");
        else
            Info.Trepan(Index, itemID, ThenHold(null, onDone));
    }

    public void Inlay(int itemID, Action<bool>? onDone)
    {
        if (State != StoneState.Open)
            Log.Error($"Index : {Index}未开孔或已镶嵌，请检查");
        else if (Client.Item[itemID] is not { ItemType: ItemType.EquipGemItem } gem)
            Log.Error($"宝石物品错误 : {itemID}，请检查");
        else
            Info.Inlay(Index, itemID, ThenHold(gem, onDone));
    }

    public void UnInLay(Action<bool>? onDone)
    {
        if (!HasGem)
            Log.Error($"Index : {Index}未镶嵌宝石，请检查");
        else
            Info.UnInlay(Index, ThenHold(null, onDone));
    }

    /// <param name="itemID">The gem that is in the socket now.</param>
    public void GemUpdate(int itemID, Action<bool>? onDone)
    {
        if (State != StoneState.CanUpdate)
            Log.Error($"Index : {Index}宝石不可升级，请检查");
        else
            Info.GemUpdate(Index, itemID, ThenHold(Client.Equip.GetGemCompoundData(itemID)?.GetNextItem, onDone));
    }

    /// <summary>Returns the callback of a request that leaves the socket holding <paramref name="gem"/>, or open when that is null.</summary>
    Action<bool> ThenHold(ItemData? gem, Action<bool>? onDone) => success =>
    {
        if (success)
        {
            State = gem == null ? StoneState.Open : StoneState.Inlay;
            StoneData = gem;
        }
        onDone?.Invoke(success);
        CheckState();
    };
}
