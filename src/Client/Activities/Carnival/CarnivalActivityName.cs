/*
 * Puts the carnival among the activity entries while the module allows it, with the event sent
 * after each handled carnival reply as its sign of change.
 */
namespace GameUI;

public sealed class CarnivalActivityName : ActivityEntry
{
    protected override bool IsOffered => Client.Carnival.CanShow;
    protected override EventEnum Changed => EventEnum.System_CarnivalInited;

    public override SystemFunc? GetSystemFunc() => Client.Carnival.GetFunc();
    public override NotifyMark? GetNotifyMark() => Client.Carnival.NotifyMark;
    public override void Show() => CarnivalActivityBoard.Show();
}
