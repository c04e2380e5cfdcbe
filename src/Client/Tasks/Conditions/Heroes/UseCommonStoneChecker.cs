/*
 * Watches all item amount changes and adds old minus new for common stones, so going from 10 to 7
 * adds 3.
 */
namespace GameClient;

/// <summary>Counts the common soul stones spent.</summary>
public sealed class UseCommonStoneChecker() : CountingChecker(EventEnum.Item_AmountChange)
{
    protected override int Amount(EventEnum eventType, object[] args) =>
        args is [int item, int old, int now, ..] && Client.Item[item] is { ItemType: ItemType.CommonStone } ? old - now : 0;
}
