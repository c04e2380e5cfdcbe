/*
 * Supplies a menu entry with the chat's function and notify mark, and opens ChatBoard.
 */
namespace GameUI;

/// <summary>The chat's entry in menus.</summary>
public sealed class ChatName : FunctionName
{
    public override SystemFunc GetSystemFunc() => Client.Chat.GetFunc();
    public override NotifyMark GetNotifyMark() => Client.Chat.NotifyMark;

    public void Show() => ChatBoard.Show(0);
}
