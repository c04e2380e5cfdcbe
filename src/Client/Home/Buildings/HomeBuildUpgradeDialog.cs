/*
 * Shows the price, the time and the condition of a building's next level, and starts the upgrade
 * on confirmation. Show stores the building and the callback in the dialog, and SetData needs them
 * there to fill in the texts. A change of gold redraws the price alone, while resuming redraws
 * everything.
 */
namespace GameUI;

/// <summary>Shows what a building's next level needs, and starts the upgrade.</summary>
public sealed class HomeBuildUpgradeDialog : DialogUI
{
    public static BaseUIInfo ThisInfo = new(UIType.Dialog_HomeBuildUpgrade, [UIItemName.DIALOG_BACKGROUND, "UI/Dialog/Home/HomeBuildUpgradeDialog"])
    {
        IsNotCloseClear = true,
    };

    public Text txtName;
    public Text txtLvlTip;
    public Text txtCdtTip;
    public Text txtTimeTip;
    public ItemAmountTipItem UpCost;
    public Image imgBuilding;

    /// <summary>In the order of the buildings' ids.</summary>
    public List<Sprite> pictures = [];

    BaseBuildingInfo info;
    Action<bool>? OnDone;

    public static void Show(BaseBuildingInfo data, Action<bool>? OnDone)
    {
        // At the highest level there is no next step to offer, so only a tip appears.
        if (data.Level >= data.MaxLevel)
        {
            TextTip.Show($"{Client.Home.SwitchBuildingData(data)!.Name}已经是最高等级");
            return;
        }
        UI.Dialog.ShowUI<HomeBuildUpgradeDialog>(ThisInfo, dialog =>
        {
            dialog.info = data;
            dialog.OnDone = OnDone;
        });
    }

    protected override void OnEnabled() => Client.EventMgr.Listen(this, OnGoldChange, EventEnum.Player_GoldChange);

    void OnGoldChange(EventEnum type, object[] args) => UpCost.SetData(info.BaseData.NeedItem);

    public override void SetData()
    {
        var kind = Client.Home.SwitchBuildingData(info)!;
        // The row of the current level holds the price of the step to the next: at level 3, row 3
        // is read while the title names level 4.
        var step = info.BaseData;
        // Ids start at 1 and the list at 0, so the building with id 2 has pictures[1].
        imgBuilding.Sprite = pictures[kind.ID - 1];
        txtName.Value = kind.Name;
        txtLvlTip.Value = $"{kind.Name}等级提升至：{info.Level + 1}级";
        txtCdtTip.Value = $"需要{step.UpgradeLimit.BuildData?.Name}等级达到：{step.UpgradeLimit.NeedLevel}级";
        UpCost.SetData(step.NeedItem);
        txtTimeTip.Value = DateTimeExt.toDayHourMinSceStr(step.UpgradeTime);
    }

    public override void ResumeUI()
    {
        base.ResumeUI();
        SetData();
    }

    public void BtnConfirm()
    {
        // The state is worked out anew at the press, because time and the bag may have changed
        // since the dialog was drawn.
        switch (info.UpgradeState)
        {
            case UpgradeState.IsInUpgradeing:
                TextTip.Show("正在升级中");
                break;
            case UpgradeState.ItemNotEnough:
                HomeActions.ShowLack(info.BaseData.NeedItem.Data);
                break;
            case UpgradeState.NeedHighLevel:
                // BuildData cannot be null here, since an unknown building sets no condition and
                // so never leads to this state.
                TextTip.Show($"需要{info.BaseData.UpgradeLimit.BuildData!.Name}更高等级");
                break;
            case UpgradeState.CanUpgrade:
                // A failed request closes the dialog as well; the callback learns the outcome
                // before that.
                info.Upgrade((_, success) =>
                {
                    OnDone?.Invoke(success);
                    UI.Dialog.CloseDialog(ThisInfo.Type);
                });
                break;
        }
    }
}
