namespace GameUI;

/// <summary>Picks a guild's icon.</summary>
public sealed class GuildIconDialog : DialogUI<GuildIconDialog>
{
    public static BaseUIInfo ThisInfo = new(UIType.Dialog_GuildIcon, [UIItemName.DIALOG_BACKGROUND, "UI/Dialog/Guild/GuildIconDialog"]);

    public LoopListContent looplistIcon;

    /// <summary>0 while none is selected.</summary>
    public int selectedIconID { get; private set; }

    Action<int>? onSelect;

    /// <param name="presentID">The icon that is marked at first. Scripts leave it out, which marks that of the player's guild.</param>
    public static void Show(Action<int> onSelect, int? presentID = null) =>
        UI.Dialog.ShowUI<GuildIconDialog>(ThisInfo, dialog => dialog.SetData(onSelect, presentID));

    public void SetData(Action<int> onSelect, int? presentID = null)
    {
        var icons = Client.Guild.GetAvailableIcons();
        var present = Client.Icon[presentID ?? (Client.Me.Guild is { IconID: > 0 } guild ? guild.IconID : Client.Guild.DefaultIconID)];
        // Several numbers stand for one picture, and the list has only the first of them.
        selectedIconID = icons.Find(icon => icon.Icon.SpriteName == present.SpriteName)?.ID ?? present.ID;
        this.onSelect = onSelect;
        looplistIcon.setData(icons);
    }

    public void ChooseAvatar(int iconID)
    {
        selectedIconID = iconID;
        looplistIcon.RefreshItemData();
    }

    public void BtnOK()
    {
        if (selectedIconID == 0)
        {
            TextTip.Show("请选择");
            return;
        }
        UI.Dialog.CloseUI();
        onSelect?.Invoke(selectedIconID);
        onSelect = null;
    }
}
