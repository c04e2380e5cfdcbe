/*
 * Lists a hero's chapters as icons and shows the selected one in the part inherited from
 * HeroHistoryDialog. SetData draws the icons and selects the first chapter, and a click on an icon
 * goes through ShowHistoryInfo to ShowChapter. After an unlock, the biography page is refreshed
 * before the dialog closes.
 */
namespace GameUI;

/// <summary>All chapters of a hero's biography.</summary>
public sealed class HeroHistoryListDialog : HeroHistoryDialog
{
    public const string ITEM_NAME = "UI/Dialog/Character/Character/HeroHistoryListDialog";
    public static BaseUIInfo ThisInfo = new(UIType.Dialog_HeroHistoryList, [UIItemName.DIALOG_BACKGROUND, ITEM_NAME]) { IsNotCloseClear = true };

    public List<CommonItemIcon> Items = [];
    public List<SceneObject> goSelected = [];

    HeroInfo? heroInfo;

    public static void Show(HeroInfo? hero) => UI.Dialog.ShowUI<HeroHistoryListDialog>(ThisInfo, dialog => dialog.SetData(hero));

    public void SetData(HeroInfo? hero)
    {
        if (hero == null)
        {
            Log.Info(NoDataLine);
            return;
        }
        heroInfo = hero;
        // Zip pairs by position and stops at the shorter list, so icons beyond the hero's slots
        // would stay untouched. Slots without a chapter hide their icon.
        foreach (var (icon, history) in Items.Zip(hero.Historys))
        {
            icon.Object.Active = history != null;
            if (history != null)
                ShowIcon(icon, history);
        }
        ShowHistoryInfo(0);
    }

    static void ShowIcon(CommonItemIcon icon, HistoryInfo history)
    {
        var fragments = history.Data.Amount;
        var isOwned = history.Hero.IsUnlocked;
        // The green dot and the count exclude each other, and an unlocked chapter shows neither.
        // For a price of 10, an owned hero with 3 fragments shows 3/10, and with 10 the dot
        // replaces the count. A hero who is not owned shows 0/10 whatever the bag holds.
        var canUnlock = isOwned && !history.Equiped && history.HasFragments;
        icon.sprIcon!.Sprite = AtlasManager.GetSprite(history.Data.Icon);
        icon.sprFrame!.Sprite = AtlasManager.GetSprite(UIData.RuneStoneFrameName + fragments.Data.Grade);
        icon.sprGreenPoint!.Object.Active = canUnlock;
        icon.labAmount!.Value = $"{(isOwned ? fragments.Data.NowAmount : 0)}/{fragments.Amount}";
        icon.labAmount.Object.Active = !canUnlock && !(isOwned && history.Equiped);
        PlaxoGrey.SetGreyMaterail(icon.sprIcon, !history.Equiped);
    }

    public void BtnClickHistory(int index) => ShowHistoryInfo(index);

    public void ShowHistoryInfo(int index)
    {
        // An index out of range or an empty slot leaves the current chapter and its selection mark
        // as they are.
        if (heroInfo?.Historys.ElementAtOrDefault(index) is not { } history)
            return;
        ShowChapter(history);
        for (var i = 0; i < goSelected.Count; i++)
            goSelected[i].Active = i == index;
    }

    protected override void OnUnlocked()
    {
        HistoryPage.instance?.UpdateInfo();
        base.OnUnlocked();
    }
}
