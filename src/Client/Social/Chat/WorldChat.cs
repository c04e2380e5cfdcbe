/*
 * Shows the public channel's messages and sends the player's own to it. Enabling the page fills it
 * and scrolls to the newest message, then listens for new messages and loaded history, which pass
 * the whole list to ShowMessages again.
 */
namespace GameUI;

/// <summary>The page of the world channel.</summary>
public sealed class WorldChat : ChatPage
{
    protected override void OnEnabled()
    {
        SetData();
        Client.EventMgr.Listen(this, OnMsg, EventEnum.Chat_OnPublicMsg, EventEnum.Trumpet_GetHistoryMsg);
    }

    void OnMsg(EventEnum type, object[] args) => AddNewMsg();

    public void SetData()
    {
        TakeInput();
        AddNewMsg();
        ScrollToNewest();
    }

    public void AddNewMsg() => ShowMessages(Client.Chat.PublicChat.MsgList);

    public override void SendMsg(ChatMsg msg, Action<bool>? OnDone) => Client.Chat.PublicChat.SendMsg(msg, success =>
    {
        if (success)
            Client.EventMgr.SendEvent(EventEnum.Chat_SendMsg, 0, msg);
        else
            TextTip.Show("消息发送失败");
        // The caller hears of both outcomes, after the event or the toast.
        OnDone?.Invoke(success);
    });
}
