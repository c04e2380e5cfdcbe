namespace GameUI;

/// <summary>The text field and the send button under the chat pages.</summary>
public sealed class ChatInputFiled : CommonInputShow
{
    public TweenTurn? twrAttachAnimator;
    public ChatAttachInputPanel? panelAttach;

    /// <summary>The page that sends. An open attachment panel follows it.</summary>
    public ChatBase? currentChat
    {
        get;
        set
        {
            field = value;
            if (panelAttach && panelAttach.IsOpen)
                panelAttach.FitToPage();
        }
    }

    public bool IsWorld => currentChat is WorldChat;

    protected override void OnDisabled() => Reset();

    public void BtnSend()
    {
        if (!currentChat || !MaySpeak())
            return;
        if (InputField.Value.RemoveSpaceInString() == "")
            TextTip.Show("发送的内容为空，请先输入");
        else if (CheckInterval())
            currentChat.SendFrom(InputField);
    }

    /// <summary>After Enter the player types on. A remote control has to get away from the field instead.</summary>
    public void OnEntered()
    {
        BtnSend();
        if (!App.Television)
            InputField.Edit();
    }

    /// <summary>Tells the player why not, when the answer is no.</summary>
    internal static bool MaySpeak()
    {
        if (!Client.Login.Info.CanSpeak)
            TextTip.Show("您当前处于禁言状态，请稍后再试");
        else if (FuncLock.Pass(Client.Chat.GetFunc(), isSilent: true))
            return true;
        return false;
    }

    /// <summary>Returns whether the current page may send now; if not, tells the player how long to wait.</summary>
    internal bool CheckInterval()
    {
        var wait = IsWorld ? Client.Chat.PublicChat.SendWait : 0;
        if (wait > 0)
            TextTip.Show($"请过{wait}秒后发言");
        return wait == 0;
    }

    internal void Send(ChatMsg msg)
    {
        if (currentChat && CheckInterval())
            currentChat.SendMsg(msg, null);
    }

    public void BtnShowAttach()
    {
        if (!panelAttach)
            return;
        var opens = !panelAttach.IsOpen;
        if (twrAttachAnimator)
            twrAttachAnimator.Play(opens);
        if (opens)
            panelAttach.Open();
        else
            panelAttach.Close();
    }

    public void Reset()
    {
        if (twrAttachAnimator)
        {
            twrAttachAnimator.Reset();
            twrAttachAnimator.Active = false;
        }
        if (panelAttach)
            panelAttach.Reset();
    }
}
