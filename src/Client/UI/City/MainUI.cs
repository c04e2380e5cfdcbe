namespace GameUI;

/// <summary>The main screen, to which the player comes back between all others; the city lies behind it.</summary>
public sealed class MainUI : DialogUI<MainUI>, IPointerClick
{
    public static BaseUIInfo ThisInfo = new(UIType.Dialog_MainMenu_Main,
        ["UI/Dialog/MainUI/MainBoard", UIItemName.DIALOG_MAIN_TOP, UIItemName.DIALOG_MAIN_BOTTOM])
        { SortIndex = 0, IsChangeStack = true, IsInBottomStack = true };

    public FunctionName ActivityShopName;
    public FunctionName AnchorName;
    public ShrinkWindow drawer;

    public static void Show()
    {
        UI.Dialog.ShowUI<MainUI>(ThisInfo);
        PlayMusic();
    }

    static void PlayMusic()
    {
        AudioController.Instance.CloseGameSfx();
        AudioController.Instance.PlayBGM(AudioName.Music_Menu, loop: true);
    }

    protected override void OnEnabled() => UI.Input.OnBack += ShowQuit;
    protected override void OnDisabled() => UI.Input.OnBack -= ShowQuit;

    public override void SetData()
    {
        SystemBroadcastTip.Show();
        ShowChat();
        TopBoardTip.Show();
        Client.Login.ShowFloatView(true);
        CheckFunc();
    }

    public override void ResumeUI()
    {
        base.ResumeUI();
        PlayMusic();
        ShowChat();
        Client.Login.ShowFloatView(true);
        CheckFunc();
        MainTaskContent.Refresh();
        if (!TaskDialog.IsEnterFromAdv)
            return;
        TaskDialog.IsEnterFromAdv = false;
        AdventurePlayBoard.Show();
    }

    /// <summary>Shows the entries for chat and for unread mail.</summary>
    internal static void ShowMessages()
    {
        ShowChat();
        if (MailListName.instance is var mail && mail)
            mail.IsShowIcon(mail.GetNotifyMark().IsNotify);
    }

    static void ShowChat()
    {
        ChatButtonTip.Show();
        if (ChatButtonBoard.instance)
            ChatButtonBoard.instance.Show();
    }

    /// <summary>Shows the entries that not every player has.</summary>
    public void CheckFunc()
    {
        ActivityShopName.Object.Active = ActivityShopName.GetSystemFunc() is { Unlocked: true };
        AnchorName.Object.Active = Client.Anchor.IsAnchorEnable;
    }

    /// <summary>
    /// The back key of a remote control clicks the screen itself. Clicks that come up from its panels don't count, and between
    /// the panels the pointer reaches the city.
    /// </summary>
    public void OnPointerClick(PointerEvent e)
    {
        if (e.Over == Object)
            ShowQuit();
    }

    /// <summary>Asks whether to leave the game, when nothing else is open.</summary>
    public void ShowQuit()
    {
        if (UI.Dialog.CurrentDialog != UIType.None || UI.Dialog.CurrentMenu != ThisInfo.Type || UI.Load.CurrentLoad != UIType.None)
            return;
        Client.Login.Quit(isHandled =>
        {
            if (!isHandled)
                NoticeTip.AskToQuit();
        });
    }
}
