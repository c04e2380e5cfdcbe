namespace GameClient;

public sealed class UseGemChecker() : CountingChecker(EventEnum.Item_AmountChange)
{
    protected override int Amount(EventEnum eventType, object[] args) => Spent(args);

    /// <summary>Returns the gems that a change of an item's amount took away.</summary>
    internal static int Spent(object[] args) =>
        args is [int id, int old, int now, ..] && Client.Item[id]?.ItemType == ItemType.Gem ? Math.Max(0, old - now) : 0;
}
