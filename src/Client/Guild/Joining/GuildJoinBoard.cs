namespace GameUI;

/// <summary>Where a player without a guild finds, joins or founds one. The guild board takes its place once the player has one.</summary>
public sealed class GuildJoinBoard : DialogUI
{
    public static BaseUIInfo ThisInfo = new(
        UIType.Menu_GuildJoinBoard,
        [UIItemName.MENU_BACKGROUND_NOCLICK, UIItemName.DIALOG_MAIN_TOP, UIItemName.DIALOG_MAIN_BOTTOM, "UI/Dialog/Guild/GuildJoinBoard"])
    {
        SortIndex = 0,
    };

    public static void Show()
    {
        if (GuildScreens.CheckUnlocked())
            UI.Dialog.ShowUI<GuildJoinBoard>(ThisInfo);
    }

    protected override void OnEnabled() => Client.EventMgr.AddListener(EventEnum.Guild_OnAccept, OnAccepted);
    protected override void OnDisabled() => Client.EventMgr.RemoveListener(EventEnum.Guild_OnAccept, OnAccepted);

    public override void SetData()
    {
        Client.EventMgr.SendEvent(EventEnum.Task_JoinCreateGuild);
        // The layer has to finish showing the board before it can close it.
        if (Client.Me.Guild != null)
            CallLater(CloseIfOnTop, 0);
    }

    static bool IsOnTop => UI.Dialog.CurrentMenu == ThisInfo.Type && UI.Dialog.CurrentDialog == UIType.None;

    static void CloseIfOnTop()
    {
        if (IsOnTop)
            UI.Dialog.CloseUI();
    }

    static void OnAccepted(EventEnum type, object[] args)
    {
        if (IsOnTop)
            GuildBoard.Show();
    }
}
