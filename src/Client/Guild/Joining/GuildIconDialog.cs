namespace GameUI;

/// <summary>Picks a guild's icon.</summary>
public sealed class GuildIconDialog : DialogUI<GuildIconDialog>
{
    public static BaseUIInfo ThisInfo = new(UIType.Dialog_GuildIcon, [UIItemName.DIALOG_BACKGROUND, "UI/Dialog/Guild/GuildIconDialog"]);

    public LoopListContent looplistIcon;

    /// <summary>0 while none is selected.</summary>
    public int selectedIconID { get; private set; }

    Action<int>? onSelect;

    public static void Show(int presentID, Action<int> onSelect) =>
        UI.Dialog.ShowUI<GuildIconDialog>(ThisInfo, dialog => dialog.SetData(presentID, onSelect));

    public void SetData(int presentID, Action<int> onSelect)
    {
        var icons = Client.Guild.GetAvailableIcons();
        // Several numbers stand for one picture, and the list has only the first of them.
        selectedIconID = icons.Find(icon => icon.Icon.SpriteName == Client.Icon[presentID].SpriteName)?.ID ?? presentID;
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
