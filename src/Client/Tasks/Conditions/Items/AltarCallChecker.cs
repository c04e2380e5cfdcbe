/*
 * Adds the number of draws in the second argument, not the number of calls: an event with 10 draws
 * adds 10.
 */
namespace GameClient;

public sealed class AltarCallChecker() : CountingChecker(EventEnum.Altar_FreeCall, EventEnum.Altar_Call_1, EventEnum.Altar_Call_10)
{
    protected override string RequiredFunc => "Altar";

    protected override int Amount(EventEnum eventType, object[] args) => args is [_, int draws, ..] ? draws : 0;
}
