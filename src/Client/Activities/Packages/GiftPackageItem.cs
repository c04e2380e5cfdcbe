/*
 * List cell that shows a gift package with its purchase limit. It can open the package's dialog or
 * buy directly; both use the task and checker kept by OnSetItemData, and the purchase itself runs
 * through the shared steps.
 */
namespace GameUI;

public sealed class GiftPackageItem : BaseLoopListItem
{
    const string HeroAtlas = "UI_Atlas_Icon_Hero";

    public Image imgIcon;
    public SceneObject goFrame;
    public Text txtName;
    public Text txtLimit;
    public Text txtButton;

    GiftPackageChecker? checker;

    public TaskInfo? info { get; private set; }

    public override void OnSetItemData(int index, object? obj)
    {
        base.OnSetItemData(index, obj);
        if (obj is null)
            Log.Error("Gift Package Info is Null!");
        // Anything but a task leaves the cell with its former package and checker.
        if (obj is not TaskInfo task)
            return;
        info = task;
        checker = task.TaskChecker as GiftPackageChecker;
        imgIcon.Sprite = AtlasManager.GetSprite(task.Data.Icon);
        // The frame is shown only around icons from the hero atlas.
        goFrame.Active = task.Data.Icon.AtlasName == HeroAtlas;
        txtName.Value = task.Data.Name;
        txtButton.Value = task.Data.GotoBtnText;
        txtLimit.Value = $"限购 {task.ProgressStr}";
    }

    public void ShowContent() => GiftPackageInfoDialog.Show(info, checker);
    public void Buy() => GiftPackagePurchase.Buy(checker, PayCallback);
    public void PayCallback(bool ret, List<RewardItemInfo>? lines) => GiftPackagePurchase.ShowResult(ret, lines, PayCallback);
}
