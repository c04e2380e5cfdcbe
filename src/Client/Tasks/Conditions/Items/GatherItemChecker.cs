namespace GameClient;

/// <summary>How many the player holds of the item in the parameter.</summary>
public sealed class GatherItemChecker : TaskChecker
{
    ItemData? item;

    public override IReadOnlyList<EventEnum> EventEnums => [EventEnum.Item_AmountChange];
    public override int TaskProgress => item?.NowAmount ?? 0;

    public override void SetTaskParam(string? paramStr) => item = Client.Item[Numbers(paramStr, 1)[0]];

    public override void OnEvent(EventEnum eventType, object[] args)
    {
        if (args is [int id, ..] && id == item?.ID)
            Check();
    }
}
