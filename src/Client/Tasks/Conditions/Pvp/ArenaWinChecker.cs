/*
 * Adds 1 when the first argument of Game_Arena_End is true, otherwise 0.
 */
namespace GameClient;

public sealed class ArenaWinChecker() : CountingChecker(EventEnum.Game_Arena_End)
{
    protected override string RequiredFunc => "Arena";

    protected override int Amount(EventEnum eventType, object[] args) => args is [true, ..] ? 1 : 0;
}
