namespace GameUI;

/// <summary>A chest slot of the player's home or of a friend's.</summary>
public sealed class HomeChestListItem : ChestSlotItem
{
    public Image imgGround;
    public SceneObject goLock;
    public Text txtLvlReq;
    public SceneObject goAdd;
    public SceneObject goPutInButtons;
    public Image imgPI1RedPoint;
    public Image imgPI2RedPoint;
    public SceneObject goTimeTip;
    public Text txtTimeTip;
    public SceneObject goOpenButton;
    public Image imgRedPointOpen;
    public SceneObject goOpenNowButton;
    public SceneObject goOpenNowCost;
    public Text txtOpenNowCost;
    public SceneObject goAccelerateButtons;

    HomeChestFieldInfo info;

    public HomeChestFieldInfo FieldInfo => info;

    AdmireStarInfo Building => info.info;
    bool WasHelpedToday => Building.GetAccelerateFriends.Contains(Building.Home.playerID);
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
        if (info == null)
            return;
        var isReady = info.LeftOpenSeconds == 0;
        var holdsOwnChest = info is { IsMy: true, HasChest: true };
        goTimeTip.Active = info.HasChest;
        txtTimeTip.Value = info.OpenTimeDesc;
        goOpenNowCost.Active = info.OpenNowCost > 0;
        txtOpenNowCost.Value = $"x{info.OpenNowCost:#,0}";
        goOpenButton.Active = holdsOwnChest && isReady;
        goOpenNowButton.Active = holdsOwnChest && !isReady;
        imgRedPointOpen.Object.Active = isReady;
        imgPI1RedPoint.Object.Active = HomeChestFieldInfo.HoldsChest(1);
        imgPI2RedPoint.Object.Active = HomeChestFieldInfo.HoldsChest(2);
        ShowReady(isReady);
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
            info.PutIn(chest.ID, _ => Redraw());
    }

    public void OpenButton()
    {
        if (info is { IsMy: true, HasChest: true })
            info.Open(OnOpened);
    }

    public void OpenNowButton()
    {
        if (info is not { IsMy: true, Chest: { } chest })
            return;
        if (chest.Currency.NowAmount < info.OpenNowCost)
            ShowLack(chest.Currency);
        else
            info.OpenNow(OnOpened);
    }

    public void ShowChestItemListDialog() => ChestItemListDialog.Show(info.Chest);

    public void BtnSpeedUp()
    {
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

    void Redraw()
    {
        if (this)
            RefreshData();
    }

    static void ShowLack(ItemData item)
    {
        ItemInfoTipDialog.Show(item);
        TextTip.Show($"{item.Name}不足");
    }
}
