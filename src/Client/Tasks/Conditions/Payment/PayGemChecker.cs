/*
 * Reads PaidGem from the VIP level when an order is paid, and keeps no counter.
 */
namespace GameClient;

public sealed class PayGemChecker : TaskChecker
{
    public override IReadOnlyList<EventEnum> EventEnums => [EventEnum.System_OrderPaied];
    public override int TaskProgress => Client.Me.VIPLevel.PaidGem;
}
