namespace GameUI;

/// <summary>The chat screen: one tab for each channel above a shared input.</summary>
public sealed class ChatBoard : DialogUI<ChatBoard>
{
    public const int WorldTab = 1;
    public const int GuildTab = 2;
    public const int PrivateTab = 3;

    public static BaseUIInfo ThisInfo = new(UIType.Dialog_ChatBoard, ["UI/Dialog/Chat/ChatBoard", UIItemName.DIALOG_MAIN_TOP]);

    /// <summary>By tab number, all in one group. Number 0 is the tab that the chat entries open.</summary>
    public List<Toggle> toggles = [];
    public PersonalChat personal;
    public SystemChat system;
    public ChatInputFiled ChatInputFiled;
    public CommonRedPoint personalRedPoint;

    public static void Show(int index) => Open(board => board.ShowChat(index));
    public static void Show(PrivateChatSession session, Action? onDone) => Open(board => board.ShowPrivateChat(session, onDone));

    static void Open(Action<ChatBoard> showTab)
    {
        if (UI.Dialog.CurrentDialog == ThisInfo.Type && instance)
            showTab(instance);
        else
            UI.Dialog.ShowUI(ThisInfo, showTab);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        ShowGuildTab();
    }

    protected override void OnEnabled() => Client.EventMgr.Listen(this, OnGuildMsg, EventEnum.Chat_OnGuildMsg);

    /// <summary>The channel is also loaded anew when the player has entered or left a guild.</summary>
    void OnGuildMsg(EventEnum type, object[] args) => ShowGuildTab();

    void ShowGuildTab()
    {
        var guildTab = toggles[GuildTab];
        guildTab.Object.Active = Client.Me.Guild != null;
        if (Client.Me.Guild == null && guildTab.On)
            ShowChat(WorldTab);
    }

    public override void SetData()
    {
        ChatButtonTip.Close();
        if (ChatButtonBoard.instance)
            ChatButtonBoard.instance.Close();
        personalRedPoint.SetData(Client.Chat.PrivateChat.NotifyMark);
    }

    public void ShowChat(int index) => toggles[index].On = true;

    public void ShowPrivateChat(PrivateChatSession session, Action? onDone)
    {
        ShowChat(PrivateTab);
        personal.nowSession = Client.Chat.PrivateChat.StartSession(session.Player); // It may have been replaced since the board was first opened.
        personal.OpenChatBoard();
    }

    public void BtnShowChatingSettingDialog() => ChatSettingDialog.Show();

    public void BtnCloseUI()
    {
        if (ChatButtonTip.instance)
            ChatButtonTip.instance.Object.Active = true;
        UI.Dialog.CloseUI();
    }
}
