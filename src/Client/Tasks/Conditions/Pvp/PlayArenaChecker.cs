/*
 * Counts on Game_Arena_Start, the same event as ArenaStartChecker.
 */
namespace GameClient;

public sealed class PlayArenaChecker() : CountingChecker(EventEnum.Game_Arena_Start)
{
    protected override string RequiredFunc => "Arena";
}
