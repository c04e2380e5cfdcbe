namespace GameUI;

/// <summary>Loads the boss channel for the chat strip below it, and sends what the player types.</summary>
public sealed class WorldBossChat : ChatBase
{
    public TextInput inputChat;
    public SceneObject goInput;

    protected override void OnStarted() => Client.Chat.WorldBossChat.GetMsg(success =>
    {
        if (success)
            Client.EventMgr.SendEvent(EventEnum.Chat_OnWorldBossMsg);
    });

    public void BtnOpenClose() => goInput.Active = !goInput.Active;

    public void BtnSend()
    {
        if (!ChatInputFiled.MaySpeak())
            return;
        SendMsg(new() { Msg = inputChat.Value.RemoveSpaceInString() }, success =>
        {
            if (success && this)
                goInput.Active = false;
        });
    }

    public override void SendMsg(ChatMsg msg, Action<bool>? OnDone)
    {
        if (msg is { Msg: "", Link: null })
        {
            TextTip.Show("请输入内容");
            return;
        }
        Client.Chat.WorldBossChat.SendMsg(msg, success =>
        {
            if (!success)
                TextTip.Show("消息发送失败");
            else if (this)
                inputChat.Value = "";
            OnDone?.Invoke(success);
        });
    }
}
