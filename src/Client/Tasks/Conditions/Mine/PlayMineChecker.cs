/*
 * Counts on Game_Mine_Start, so the outcome of the fight plays no part.
 */
namespace GameClient;

public sealed class PlayMineChecker() : CountingChecker(EventEnum.Game_Mine_Start)
{
    protected override string RequiredFunc => "Mine";
}
