/*
 * Supplies the friends' function and notify mark to FunctionName and opens the friend board.
 */
namespace GameUI;

/// <summary>The friends' entry in menus.</summary>
public sealed class FriendListName : FunctionName
{
    public override SystemFunc GetSystemFunc() => Client.Friend.GetFunc();
    public override NotifyMark GetNotifyMark() => Client.Friend.NotifyMark;

    public void Show() => FriendBoard.Show();
}
