/*
 * Opens the chest screen as a menu once the chest function is unlocked, and leaves its filling to
 * the ChestContent. Whether a field is ready is asked through IsOpened, which also sets a timer
 * for a field that still waits. The later answer then comes as an event and not as a return value.
 */
namespace GameUI;

/// <summary>The screen of the chest fields.</summary>
public sealed class ChestBoard : DialogUI<ChestBoard>
{
    public const string ITEM_NAME = "UI/Dialog/Chest/ChestBoard";

    public static BaseUIInfo ThisInfo = new(
        UIType.Menu_Chest, [UIItemName.MENU_BACKGROUND_NOCLICK, UIItemName.DIALOG_MAIN_TOP, UIItemName.DIALOG_MAIN_BOTTOM, ITEM_NAME])
    {
        SortIndex = 0,
    };

    public ChestContent chests;

    public static void Show(bool isAudio)
    {
        if (isAudio)
            AudioController.Instance.PlayUISfx(AudioName.Audio_Normal_Button);
        Show();
    }

    public static void Show()
    {
        if (!FuncLock.Pass(Client.Chest.GetFunc(), isSilent: true))
            return;
        // When this menu is current already, it isn't opened again; only a dialog that is up leads
        // to a close.
        if (UI.Dialog.CurrentMenu != ThisInfo.Type)
            UI.Dialog.ShowUI<ChestBoard>(ThisInfo);
        else if (UI.Dialog.CurrentDialog != UIType.None)
            UI.Dialog.CloseUI();
    }

    public override void SetData() => chests.SetData();

    public void BtnShowRule() => CommonRuleDialog.Show(Client.Chest.GetFunc()!);

    /// <summary>Whether the field's chest is ready. One that still waits raises <see cref="EventEnum.Chest_TimeUp"/> when its time is up.</summary>
    public bool IsOpened(int index)
    {
        var field = Client.Chest[index]!;
        // With no time left the chest itself decides, so an empty field isn't ready.
        if (field.LeftOpenSeconds < 1)
            return field.HasChest;
        Client.Timer.AddTimer(Client.System.NowTimeStamp + field.LeftOpenSeconds, () =>
        {
            // Asked again when the timer fires, because the chest may have been opened early
            // meanwhile.
            if (field.HasChest)
                Client.EventMgr.SendEvent(EventEnum.Chest_TimeUp, index);
        });
        return false;
    }
}
