namespace GameClient;

/// <summary>Counts how much was handed in of the item whose id is the parameter; 0 counts every item.</summary>
public sealed class DevoteItemChecker() : CountingChecker(EventEnum.Item_DevoteItem)
{
    int itemID;

    protected override string StatKey => $"DevoteItem_{itemID}";

    public override void SetTaskParam(string? paramStr) => itemID = Numbers(paramStr, 1)[0];

    protected override int Amount(EventEnum eventType, object[] args) =>
        args is [int item, int amount, ..] && (itemID == 0 || item == itemID) ? amount : 0;
}
