/*
 * Adds the event's first argument as an int, so 3 groups in one event add 3; that argument must be
 * present and convertible.
 */
namespace GameClient;

/// <summary>Counts the groups devoted.</summary>
public sealed class GuildDevoteChecker() : CountingChecker(EventEnum.Guild_Devote)
{
    protected override string RequiredFunc => "Guild";
    protected override int Amount(EventEnum eventType, object[] args) => Convert.ToInt32(args[0]);
}
