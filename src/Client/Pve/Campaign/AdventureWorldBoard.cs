namespace GameUI;

/// <summary>The map of the isles, on which the player chooses a stage.</summary>
public sealed class AdventureWorldBoard : DialogUI
{
    public static BaseUIInfo ThisInfo = new(UIType.Menu_AdventureWorld,
    [
        "UI/Dialog/Common/MenuBackGroundNoClickWithoutBorder", "UI/Dialog/Adventure/AdventureWorldBoard",
        UIItemName.DIALOG_MAIN_TOP, UIItemName.DIALOG_MAIN_BOTTOM,
    ]) { SortIndex = 0 };

    /// <summary>The stage that the map was asked to open on, until it is left.</summary>
    [field: PerAccount] public static object? battleLevel { get; set; }

    public static void Show() => Show(false);
    public static void Show(bool isAudio) => Show(null, isAudio);

    public static void Show(object? battleLevel, bool isAudio)
    {
        if (UI.Dialog.CurrentMenu == ThisInfo.Type)
        {
            if (UI.Dialog.CurrentDialog != UIType.None)
                UI.Dialog.CloseUI();
            return;
        }
        if (isAudio)
            AudioController.Instance.PlayUISfx(AudioName.Audio_Normal_Button);
        if (!FuncLock.Pass(Client.Campaign.GetFunc()))
            return;
        UIInfo.battleLevel = battleLevel as MapInfo;
        AdventureWorldBoard.battleLevel = battleLevel;
        UI.Dialog.ShowUI<AdventureWorldBoard>(ThisInfo);
    }

    public override void SetData() => AdventureWorldPage.instance!.Refresh();
}
