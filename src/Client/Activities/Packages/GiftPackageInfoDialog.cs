/*
 * Presents one gift package with its icon, name and rewards, and lets the player buy it. SetData
 * keeps the checker that sells the task, Buy hands it to the shared purchase steps, and their
 * answer comes back to PayCallback.
 */
namespace GameUI;

/// <summary>Shows what a gift package holds, and sells it.</summary>
public sealed class GiftPackageInfoDialog : DialogUI
{
    public static BaseUIInfo ThisInfo = new(UIType.Dialog_GiftPackageInfo, [UIItemName.DIALOG_BACKGROUND, "UI/Dialog/Activity/GiftPackageInfoDialog"]);

    public Image imgIcon;
    public Text txtName;
    public Text txtButton;
    public RewardRow rewards;

    GiftPackageChecker? checker;

    public static void Show(TaskInfo? task, GiftPackageChecker? checker) =>
        UI.Dialog.ShowUI<GiftPackageInfoDialog>(ThisInfo, dialog => dialog.SetData(task, checker));

    public void SetData(TaskInfo? task, GiftPackageChecker? checker)
    {
        // A caller without a checker can pass the task alone. If that is sold by another kind of
        // checker, the result is null and the dialog closes below.
        this.checker = checker ?? task?.TaskChecker as GiftPackageChecker;
        if (task is null || this.checker is null)
        {
            UI.Dialog.CloseUI();
            TextTip.Show("该礼包信息不存在");
            return;
        }
        imgIcon.Sprite = AtlasManager.GetSprite(task.Data.Icon);
        txtName.Value = task.Data.Name;
        txtButton.Value = task.Data.GotoBtnText;
        rewards.Show(task.Data.RewardList.ConvertAll(reward => new RewardItemInfo(reward)), null);
    }

    public void Buy() => GiftPackagePurchase.Buy(checker, PayCallback);

    public void PayCallback(bool ret, List<RewardItemInfo>? lines)
    {
        // Without lines the goods are still due, so the dialog stays open while a retry is
        // offered; the retry's answer arrives here again.
        if (ret && lines != null)
            UI.Dialog.CloseDialog(ThisInfo.Type);
        GiftPackagePurchase.ShowResult(ret, lines, PayCallback);
    }
}
