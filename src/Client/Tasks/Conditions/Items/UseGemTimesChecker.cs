/*
 * Adds 1 for each change that spends gems, however many: 50 gems spent at once count once.
 */
namespace GameClient;

public sealed class UseGemTimesChecker() : CountingChecker(EventEnum.Item_AmountChange)
{
    protected override int Amount(EventEnum eventType, object[] args) => UseGemChecker.Spent(args) > 0 ? 1 : 0;
}
