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

    protected override void OnEnabled() => Client.EventMgr.Listen(this, OnAccepted, EventEnum.Guild_OnAccept);

    public override void SetData()
    {
        Client.EventMgr.SendEvent(EventEnum.Task_JoinCreateGuild);
        CloseForMembers();
    }

    public override void ResumeUI()
    {
        base.ResumeUI();
        CloseForMembers();
    }

    /// <summary>The layer has to finish showing the board before it can close it.</summary>
    void CloseForMembers()
    {
        if (Client.Me.Guild != null)
            CallLater(static () => UI.Dialog.CloseDialog(ThisInfo.Type), 0);
    }

    static void OnAccepted(EventEnum type, object[] args)
    {
        if (UI.Dialog.CurrentStack is { Menu: UIType.Menu_GuildJoinBoard, Dialog: UIType.None })
            GuildBoard.Show();
    }
}
