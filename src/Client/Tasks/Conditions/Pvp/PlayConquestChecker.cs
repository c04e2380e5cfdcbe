/*
 * Counts on Game_Conquest_End without checking the result itself, unlike ConquestFinishChecker.
 */
namespace GameClient;

public sealed class PlayConquestChecker() : CountingChecker(EventEnum.Game_Conquest_End)
{
    protected override string RequiredFunc => "Conquest";
}
