/*
 * Adds the shake number carried by each MoneyTree_Shake event, so an event with 10 shakes adds 10.
 */
namespace GameClient;

public sealed class UseMoneyTreeChecker() : CountingChecker(EventEnum.MoneyTree_Shake)
{
    protected override string RequiredFunc => "MoneyTree";

    protected override int Amount(EventEnum eventType, object[] args) => args is [int shakes, ..] ? shakes : 0;
}
