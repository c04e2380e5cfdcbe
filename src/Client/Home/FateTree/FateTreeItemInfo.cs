/*
 * Holds what one slot grows and derives its state from that on each read. InitInfo and
 * FateTreeInfo write the fields. Check then passes IsNotify on to the mark, which only a slot of
 * the own tree has.
 */
namespace GameClient;

/// <summary>A wish slot of the tree. The server picks what has grown and sends the emptied slot.</summary>
public class FateTreeItemInfo
{
    /// <summary>Null on a friend's tree.</summary>
    public readonly NotifyMark? NotifyMark;
    public readonly FateTreeInfo treeInfo;
    public readonly int ID;
    public ItemAmount? Item;
    public int WaterValue;
    public int NeedWaterNum;

    public FateTreeItemInfo(int id, FateTreeInfo tree)
    {
        ID = id;
        treeInfo = tree;
        if (tree.IsMy)
            NotifyMark = NotifyMark.Below(Client.Home.FateTreeNotify);
    }

    public bool HaveItem => Item != null;
    public bool IsUnlock => ID < treeInfo.LevelData.GridAmount;
    /// <summary>
    /// A slot that InitInfo left empty counts as grown, since 0 &gt;= 0, so HaveItem has to be
    /// tested first where that matters.
    /// </summary>
    public bool IsGrown => WaterValue >= NeedWaterNum;
    public bool isCanWater => HaveItem && !IsGrown && treeInfo.NowWaterState == FateTreeInfo.WaterState.Can;
    public bool IsNotify => treeInfo.IsMy && (HaveItem ? IsGrown || isCanWater : IsUnlock);

    internal void InitInfo(JObject json)
    {
        // Item is set first, because HaveItem decides whether the two counts below are read or set
        // to 0.
        Item = Client.Item[json["ItemID"].OptInt(0)] is { } item ? new(item, json["Amount"].OptInt(0)) : null;
        NeedWaterNum = HaveItem ? json["NeedNum"].OptInt(0) : 0;
        WaterValue = HaveItem ? json["WaterNum"].OptInt(0) : 0;
    }

    internal void Check() => NotifyMark?.ChangeNotify(IsNotify);
}
