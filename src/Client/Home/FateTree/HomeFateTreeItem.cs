/*
 * Draws one slot and turns taps on it into planting or watering. SetData must come before any
 * refresh, because RefreshData reads the slot and tree that it stores. The board calls RefreshData
 * each second, and the watering callbacks call it again after a request. BtnAdd and BtnWater first
 * rule out what isn't possible, then open the dialog or question that leads to the request.
 */
namespace GameUI;

/// <summary>A wish slot as it hangs on the tree.</summary>
public sealed class HomeFateTreeItem : BaseItem
{
    public Image imgWater;
    public Image imgItem;
    public Image imgProcess;
    public Image imgAdd;
    public Text txtTime;
    public Text txtCount;
    public Text txtCDTime;
    public SceneObject goLock;

    /// <summary>The growth bar and the water button.</summary>
    public SceneObject goGrowing;

    FateTreeItemInfo info;
    FateTreeInfo tree;

    public void SetData(FateTreeItemInfo info, FateTreeInfo tree)
    {
        this.info = info;
        this.tree = tree;
        ResumItem();
    }

    public override void ResumItem(Action? onDone = null)
    {
        base.ResumItem(onDone);
        RefreshData();
    }

    public void RefreshData()
    {
        // A watering callback can arrive after the widget is gone.
        if (!this)
            return;
        imgAdd.Object.Active = !info.HaveItem && info.IsUnlock;
        goLock.Active = !info.HaveItem && !info.IsUnlock;
        imgItem.Object.Active = info.HaveItem;
        goGrowing.Active = info.HaveItem;
        if (info.Item is not { } item)
            return;
        imgItem.Sprite = AtlasManager.GetSprite(item.Data.Icon.Content);
        txtCount.Value = $"{item.Amount}";
        // The cast keeps the fraction: 3 of 4 waterings fill 0.75, where integer division would
        // give 0.
        imgProcess.FillAmount = (float)info.WaterValue / info.NeedWaterNum;
        txtTime.Value = $"{info.WaterValue}/{info.NeedWaterNum}";
        PlaxoGrey.SetGreyMaterail(imgWater, !info.isCanWater);
        var wait = tree.NowWaterState == FateTreeInfo.WaterState.CD ? tree.LeftCDTime : 0;
        txtCDTime.Value = wait > 0 ? $"{CommonUtil.GetSimpleFormatTime(wait)}后恢复" : "";
    }

    public void BtnAdd()
    {
        if (!tree.IsMy)
            TextTip.Show("非自己仙府不可操作");
        else if (!info.IsUnlock)
            TextTip.Show("需要结缘树更高等级");
        else if (info.HaveItem)
            TextTip.Show("已有物品");
        else
            HomeFateTreeItemsDialog.Show(info);
    }

    public void BtnWater()
    {
        // Growth is looked at before the tree's state, which may still be Can for a grown item and
        // would then give the wrong tip.
        if (!info.isCanWater)
            TextTip.Show(info.IsGrown ? "当前物品已成长完成，无需浇水" : tree.GetTipByState(tree.NowWaterState));
        else if (!tree.IsMy)
            NoticeTip.Ask("是否帮助好友浇水", WaterForFriend);
        else if (tree is { MyTodayWaterNum: > 0, WaterMyCost: { } cost })
            NoticeTip.Warn($"是否花费{cost.Amount}个{cost.Data.Name}对结缘树浇水", Water);
        else
            NoticeTip.Ask("是否对结缘树浇水(本次免费)", Water);
    }

    void Water() => tree.WaterItem(info, _ => RefreshData());

    void WaterForFriend() => tree.WaterFriendItem(info, (_, rewards) =>
    {
        RefreshData();
        HomeSilkbagDialog.ShowFirst(rewards);
    });
}
