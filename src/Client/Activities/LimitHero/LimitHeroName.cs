/*
 * Ties a menu entry to the limited hero draw: ModLimitHero decides whether it is offered, and its
 * queries send the event named here.
 */
namespace GameUI;

public sealed class LimitHeroName : ActivityEntry
{
    protected override bool IsOffered => Client.LimitHero.CanShow;
    protected override EventEnum Changed => EventEnum.System_LimitHeroInited;

    public override SystemFunc? GetSystemFunc() => Client.LimitHero.GetFunc();
    public override NotifyMark GetNotifyMark() => Client.LimitHero.NotifyMark;
    public override void Show() => LimitHeroBoard.Show();
}
