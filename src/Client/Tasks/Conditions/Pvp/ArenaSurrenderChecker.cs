/*
 * Counts on Game_Arena_Surrender, with Arena named as the required function.
 */
namespace GameClient;

public sealed class ArenaSurrenderChecker() : CountingChecker(EventEnum.Game_Arena_Surrender)
{
    protected override string RequiredFunc => "Arena";
}
