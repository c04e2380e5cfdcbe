/*
 * Ties a function entry to the activity shops' function, red dot and board.
 */
namespace GameUI;

public sealed class ActivityShopName : FunctionName
{
    public override SystemFunc? GetSystemFunc() => Client.ActivityShop.GetFunc();
    public override NotifyMark GetNotifyMark() => Client.ActivityShop.NotifyMark;

    public void Show() => ActivityShopBoard.Show();
}
