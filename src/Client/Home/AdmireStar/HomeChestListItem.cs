/*
 * Draws one slot of a tower and turns its buttons into requests. OnSetItemData must come first,
 * since everything else reads the slot it stores. In the player's own home an empty, unlocked slot
 * offers the put-in buttons; in a friend's home a filled one offers to shorten the wait. Each
 * press checks its conditions again and names the obstacle in a tip.
 */
namespace GameUI;

/// <summary>A chest slot of the player's home or of a friend's.</summary>
public sealed class HomeChestListItem : ChestSlotItem
{
    public Image imgGround;
    public Text txtLvlReq;
    public SceneObject goAdd;
    public Image imgPI1RedPoint;
    public Image imgPI2RedPoint;
    public SceneObject goAccelerateButtons;

    HomeChestFieldInfo info;

    public HomeChestFieldInfo FieldInfo => info;
    protected override ChestPlace? Shown => info;
    protected override bool CanOpen => info.IsMy;

    AdmireStarInfo Building => info.info;
    bool WasHelpedToday => Building.GetAccelerateFriends.Contains(Building.Home.playerID);
    /// <summary>
    /// With a limit of 5, a count of 4 still allows one more help, and a count of 5 none.
    /// </summary>
    bool HasHelpLeft => Building.HelpSpeedCount < Building.Max_Accelerate;

    public override void OnSetItemData(int index, object? obj)
    {
        info = (HomeChestFieldInfo)obj!;
        RefreshData();
    }

    public override void RefreshData()
    {
        Object.Name = $"{info.ID}";
        PlaxoGrey.SetGreyMaterailAll(imgGround, !info.IsUnLock);
        goLock.Active = !info.IsUnLock;
        txtLvlReq.Value = $"{info.NeedLvl}级解锁";
        goAdd.Active = info.IsUnLock;
        goAccelerateButtons.Active = info is { IsMy: false, HasChest: true };
        PlaxoGrey.SetGreyMaterail(goAccelerateButtons.GetBelow<Image>(hidden: true)!, WasHelpedToday && HasHelpLeft);
        goPutInButtons.Active = info is { IsMy: true, IsUnLock: true, HasChest: false };
        ShowChest(info.Chest);
        RefreshTime();
    }

    protected override void RefreshTime()
    {
        base.RefreshTime();
        // The ids 1 and 2 must match those of the put-in buttons below and the kinds in
        // HomeChestFieldInfo.
        imgPI1RedPoint.Object.Active = HomeChestFieldInfo.HoldsChest(1);
        imgPI2RedPoint.Object.Active = HomeChestFieldInfo.HoldsChest(2);
    }

    public void BtnPutIn1() => PutIn(Client.Chest.GetChest(1));
    public void BtnPutIn2() => PutIn(Client.Chest.GetChest(2));

    void PutIn(ChestData? chest)
    {
        if (!info.IsMy || chest == null)
            return;
        if (!info.IsUnLock)
            TextTip.Show("未解锁需要更高等级慕星台");
        else if (chest.Item.NowAmount < 1)
            ShowLack(chest.Item);
        else
            info.PutIn(chest.ID, _ =>
            {
                // The reply can come when this item no longer exists, and then there is nothing to
                // redraw.
                if (this)
                    RefreshData();
            });
    }

    public void BtnSpeedUp()
    {
        // The first reason that applies is the one shown. A friend already helped today is
        // therefore mentioned only while the day's limit still leaves helps.
        var refusal =
            !info.HasChest ? "没有天鉴可以加速"
            : info.LeftOpenSeconds < 1 ? "已经解锁完毕,不需要加速"
            : !HasHelpLeft ? "每日帮助好友加速次数已达上限"
            : WasHelpedToday ? "每日只能帮助同一好友加速一次"
            : null;
        if (refusal != null)
            TextTip.Show(refusal);
        else
            Building.AccelerateFriend(info.ID, (_, rewards) => HomeSilkbagDialog.ShowFirst(rewards));
    }

    protected override void ShowLack(ItemData item)
    {
        ItemInfoTipDialog.Show(item);
        base.ShowLack(item);
    }
}
