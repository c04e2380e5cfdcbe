namespace GameUI;

/// <summary>A view of the guild's grounds. Its buildings have no use yet, so no screen leads here.</summary>
public sealed class GuildStationBoard : DialogUI
{
    public static BaseUIInfo ThisInfo = new(
        UIType.Menu_GuildStation, ["UI/Dialog/Guild/GuildStationBoard", UIItemName.DIALOG_GUILD_BOTTOM, UIItemName.DIALOG_GUILD_TOP]) { SortIndex = 0 };

    public static void Show() => UI.Dialog.ShowUI<GuildStationBoard>(ThisInfo);
}
