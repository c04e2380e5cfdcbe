namespace GameUI;

/// <summary>Loads the boss channel for the chat strip below it, whose lines fade when nobody speaks, and sends what the player types.</summary>
public sealed class WorldBossChat : ChatBase
{
    /// <summary>Seconds for which the lines are read after the last one has come, and those in which they fade.</summary>
    const float Reading = 12, Fading = 1;

    public TextInput inputChat;
    public SceneObject goInput;
    public Group lines;

    /// <summary>Marks the strip while no lines do.</summary>
    public Group sign;

    double readUntil;

    protected override void OnCreated() => Client.EventMgr.Listen(this, OnNewLines, EventEnum.Chat_OnWorldBossMsg);

    protected override void OnStarted() => Client.Chat.WorldBossChat.GetMsg(success =>
    {
        if (success)
            Client.EventMgr.SendEvent(EventEnum.Chat_OnWorldBossMsg);
    });

    protected override void OnFrame()
    {
        lines.Alpha = Maths.Clamp01((float)(readUntil - Time.Now) / Fading);
        sign.Alpha = 1 - lines.Alpha;
        sign.Object.Active = sign.Alpha > 0; // While it is, the remote control's mark surrounds it alone.
    }

    void OnNewLines(EventEnum type, object[] args) => readUntil = Time.Now + Reading + Fading;

    public void BtnOpenClose() => goInput.Active = !goInput.Active;

    public void BtnSend()
    {
        if (!ChatInputFiled.MaySpeak() || !HasContent(new() { Msg = inputChat.Value.RemoveSpaceInString() }))
            return;
        goInput.Active = false;
        SendFrom(inputChat, onFailed: () => goInput.Active = true);
    }

    public override void SendMsg(ChatMsg msg, Action<bool>? OnDone)
    {
        if (HasContent(msg))
            Client.Chat.WorldBossChat.SendMsg(msg, success =>
            {
                if (!success)
                    TextTip.Show("消息发送失败");
                OnDone?.Invoke(success);
            });
    }
}
