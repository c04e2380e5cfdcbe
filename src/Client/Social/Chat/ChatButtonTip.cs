namespace GameUI;

/// <summary>The chat button that floats over the main screen. It counts the messages that arrive and keeps the newest line.</summary>
public sealed class ChatButtonTip : TipUI
{
    public const string ITEM_NAME = "UI/Tip/ChatButtonTip";
    public static BaseUIInfo ThisInfo = new(UIType.Tip_SmallChat, [ITEM_NAME]);

    public static ChatButtonTip? instance { get; private set; }

    public SceneObject goRedPoint;
    public UIFingerMove movingicon;
    public Text txtNewMsgCount;
    public ChatButtonItem currentItem;
    public ChatInType InType;

    readonly ChatFeed feed = new(1);
    int newMsgCount;

    public static void Show()
    {
        // The main screen calls this each time it resumes; the layer is to list the button once.
        UI.Tip.ShowList.Remove(ThisInfo.Type);
        UI.Tip.ShowUI<ChatButtonTip>(ThisInfo);
    }

    public static void Close() => UI.Tip.CloseUI<ChatButtonTip>(ThisInfo);

    protected override void OnCreated()
    {
        instance = this;
        Client.EventMgr.Listen(this, ShowNewMsg, ChatFeed.ChannelsOf(InType));
    }

    protected override void OnEnabled()
    {
        // The next frame decides whether the button shows. The frame that opens the city lasts long, under the loading screen.
        movingicon.Object.Active = false;
        newMsgCount = 0;
        RefreshNewMsgCount();
    }

    protected override void OnStarted() => InitHistoryChat();

    protected override void OnDestroyed()
    {
        if (instance == this)
            instance = null;
    }

    /// <summary>The tip layer lies above all screens, so the button steps aside while another one is open. Remote controls use the strip.</summary>
    protected override void OnFrame() => movingicon.Object.Active = !App.Television && UI.Load.CurrentLoad == UIType.None &&
        UI.Dialog.CurrentMenu == UIType.Dialog_MainMenu_Main && UI.Dialog.CurrentDialog == UIType.None;

    public void InitHistoryChat()
    {
        foreach (var channel in ChatFeed.ChannelsOf(InType == ChatInType.Adventure ? ChatInType.MainMenu : InType))
            ShowHistoryChat(channel);
    }

    public void ShowHistoryChat(EventEnum channel)
    {
        feed.AddHistory(channel);
        if (channel == EventEnum.Chat_OnPrivateMsg)
            newMsgCount = Math.Max(newMsgCount, Client.Chat.PrivateChat.GetSessionList().Count(session => session.HasNewMsg)); // Some may be counted already.
        RefreshNewMsgCount();
        RefreshMsgItem();
    }

    /// <param name="args">Empty when the channel's history was reloaded.</param>
    public void ShowNewMsg(EventEnum e, object[] args)
    {
        if (args is not [var message, ..])
        {
            ShowHistoryChat(e);
            return;
        }
        feed.Add(e, message);
        RefreshMsgItem();
        if (!Object.ActiveInTree)
            return;
        newMsgCount++;
        RefreshNewMsgCount();
    }

    public void RefreshMsgItem()
    {
        if (feed.MsgList.Last is { } newest)
            currentItem.InitData(newest.Value, "", isStrip: false);
    }

    public void RefreshNewMsgCount()
    {
        goRedPoint.Active = newMsgCount > 0;
        txtNewMsgCount.Value = newMsgCount > 99 ? "99+" : $"{newMsgCount}";
    }

    public void BtnShowChatBoard()
    {
        if (movingicon.IsMoving)
            return;
        ChatBoard.Show(0);
        Object.Active = false;
    }
}
