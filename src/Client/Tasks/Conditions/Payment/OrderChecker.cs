/*
 * Finds the order by the id in the event's first argument and hands its data to the subclass's
 * Amount; an id without an order adds 0.
 */
namespace GameClient;

/// <summary>Counts something of each paid order.</summary>
public abstract class OrderChecker() : CountingChecker(EventEnum.System_OrderPaied)
{
    protected abstract int Amount(PayOrderData order);

    protected sealed override int Amount(EventEnum eventType, object[] args) =>
        args is [int id, ..] && Client.IAP[id] is { } order ? Amount(order.Data) : 0;
}
