namespace GameUI;

/// <summary>The menu with the tabs for members, join requests, settings and the notice.</summary>
public sealed class GuildManageBoard : DialogUI
{
    public static BaseUIInfo ThisInfo = new(
        UIType.Menu_GuildManager,
        [UIItemName.GUILD_MENU_BACKGROUND_NOCLICK, "UI/Dialog/Guild/GuildManageBoard", UIItemName.DIALOG_GUILD_BOTTOM, UIItemName.DIALOG_GUILD_TOP])
    {
        SortIndex = 0,
    };

    public static void Show() => UI.Dialog.ShowUI<GuildManageBoard>(ThisInfo);
}
