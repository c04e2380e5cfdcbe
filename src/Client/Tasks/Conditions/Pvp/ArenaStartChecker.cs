/*
 * Counts on Game_Arena_Start, so the outcome of the fight plays no part.
 */
namespace GameClient;

public sealed class ArenaStartChecker() : CountingChecker(EventEnum.Game_Arena_Start)
{
    protected override string RequiredFunc => "Arena";
}
