/*
 * Fills the guild chat page from the channel in Client.Chat.GuildChat when it is enabled, and
 * again when a guild message event comes in.
 */
namespace GameUI;

/// <summary>The page of the guild channel.</summary>
public sealed class GuildChat : ChatPage
{
    protected override void OnEnabled()
    {
        SetData();
        Client.EventMgr.Listen(this, OnMsg, EventEnum.Chat_OnGuildMsg);
    }

    void OnMsg(EventEnum type, object[] args) => AddNewMsg();

    public void SetData()
    {
        TakeInput();
        AddNewMsg();
        ScrollToNewest();
    }

    public void AddNewMsg()
    {
        // Drawing the messages counts as reading them, so a mark lit by the same message goes out.
        Client.Chat.GuildChat.Read();
        ShowMessages(Client.Chat.GuildChat.MsgList);
    }

    public override void SendMsg(ChatMsg msg, Action<bool>? OnDone) => Client.Chat.GuildChat.SendMsg(msg, success =>
    {
        if (!success)
            TextTip.Show("发送失败");
        OnDone?.Invoke(success);
    });
}
