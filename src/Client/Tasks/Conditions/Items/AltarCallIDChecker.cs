/*
 * Works like AltarCallChecker, but adds the draws only if the event's first argument is the altar
 * set by SetTaskParam.
 */
namespace GameClient;

/// <summary>Counts the draws at the altar in the parameter.</summary>
public sealed class AltarCallIDChecker() : CountingChecker(EventEnum.Altar_FreeCall, EventEnum.Altar_Call_1, EventEnum.Altar_Call_10)
{
    int altarID;

    protected override string RequiredFunc => "Altar";
    /// <summary>
    /// The altar is part of the key, so tasks for different altars do not share a count.
    /// </summary>
    protected override string StatKey => $"AltarCallID_{altarID}";

    public override void SetTaskParam(string? paramStr) => altarID = Numbers(paramStr, 1)[0];

    protected override int Amount(EventEnum eventType, object[] args) => args is [int altar, int draws, ..] && altar == altarID ? draws : 0;
}
