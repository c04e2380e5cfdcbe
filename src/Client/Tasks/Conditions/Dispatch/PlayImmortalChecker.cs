/*
 * Adds 1 for each ImmortalTask_Start event, whatever becomes of the task afterwards.
 */
namespace GameClient;

public sealed class PlayImmortalChecker() : CountingChecker(EventEnum.ImmortalTask_Start)
{
    protected override string RequiredFunc => "ImmortalTask";
}
