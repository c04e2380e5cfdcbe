/*
 * Opens the world map, or brings it back to the front when it is already the current menu. A first
 * opening must pass the function lock, and SetData then has the page draw itself; an open map is
 * only redrawn when a stage is given. Both paths hand the stage over through static state, which
 * the page reads when it refreshes.
 */
using ZorvPlugin.Focus;

namespace GameUI;

/// <summary>The map of the isles, on which the player chooses a stage.</summary>
public sealed class AdventureWorldBoard : DialogUI
{
    public static BaseUIInfo ThisInfo = new(UIType.Menu_AdventureWorld,
    [
        "UI/Dialog/Common/MenuBackGroundNoClickWithoutBorder", "UI/Dialog/Adventure/AdventureWorldBoard",
        UIItemName.DIALOG_MAIN_TOP, UIItemName.DIALOG_MAIN_BOTTOM,
    ]) { SortIndex = 0 };

    static readonly Purpose<object?> wantedStage = new(null);

    /// <summary>The stage that the map was asked to open on.</summary>
    public static object? battleLevel { get => wantedStage.Value; set => wantedStage.Value = value; }

    public static void Show() => Show(false);
    public static void Show(bool isAudio) => Show(null, isAudio);

    public static void Show(object? battleLevel, bool isAudio)
    {
        if (UI.Dialog.CurrentMenu == ThisInfo.Type)
        {
            UI.Dialog.CloseDialogs();
            if (battleLevel != null)
            {
                // The stage must be stored before ShowWantedStage, which reads it back to choose
                // the chapter and scroll position.
                SetStage();
                var page = AdventureWorldPage.instance!;
                FocusManager.Ins.Forget(page.Place);
                page.ShowWantedStage();
            }
            return;
        }
        if (isAudio)
            AudioController.Instance.PlayUISfx(AudioName.Audio_Normal_Button);
        if (FuncLock.Pass(Client.Campaign.GetFunc()))
            UI.Dialog.ShowUI<AdventureWorldBoard>(ThisInfo, SetStage);

        // Clears the chapter picked earlier, because the page prefers it to the chapter of the
        // wanted stage.
        void SetStage()
        {
            UIInfo.battleLevel = battleLevel as MapInfo;
            AdventureWorldBoard.battleLevel = battleLevel;
            AdventureWorldPage.ListedChapter = null;
        }
    }

    public override void SetData() => AdventureWorldPage.instance!.Refresh();
}
