namespace GameUI;

/// <summary>
/// Tells all about one piece. For a piece in the player's bag it also offers to wear it and to work on it, and for one that a hero of
/// the player wears to take it off.
/// </summary>
public sealed class EquipInfoTipDialog : DialogUI
{
    public static BaseUIInfo ThisInfo = new(UIType.Dialog_EquipInfoTip, [UIItemName.DIALOG_BACKGROUND, "UI/Dialog/Equip/EquipInfoTipDialog"])
    {
        IsNotCloseClear = true,
    };

    public Text txtName;
    public Text txtScore;
    public EquipDetails details;
    public Button btnEquip;
    public Button btnUnEquip;
    public CommonEquipIcon Equip;
    public CommonHeroIconBase EquipHero;
    public SceneObject goBottom;
    public SceneObject goHasEquipTag;

    EquipInfo? equipInfo;

    /// <param name="heroInfo">Not read: the tip shows the piece's own wearer.</param>
    public static void Show(EquipInfo info, HeroInfo? heroInfo = null) =>
        UI.Dialog.ShowUI<EquipInfoTipDialog>(ThisInfo, dialog => dialog.SetData(info));

    public void SetData(EquipInfo info)
    {
        equipInfo = info;
        Equip.SetItemIconData(info);
        EquipHero.Object.Active = info.IsBind;
        EquipHero.SetData(info.Hero);
        txtName.Value = $"【{info.EquipName}】";
        txtScore.Value = $"评分：{Colored.Red($"{info.GearScore:#,0}")}";
        details.SetData(info);
        goBottom.Active = info.IsMyEquip;
        btnEquip.Object.Active = !info.IsBind;
        btnUnEquip.Object.Active = info.Hero is { } wearer && Client.Me.GetMyHero(wearer.Data.ID) == wearer;
        goHasEquipTag.Active = info.IsBind;
    }

    public void RefreshData()
    {
        if (equipInfo != null)
            SetData(equipInfo);
    }

    public override void ResumeUI()
    {
        base.ResumeUI();
        RefreshData();
    }

    public void BtnEquip() => EquipToHeroDialog.Show(equipInfo!);

    public void BtnUnEquip()
    {
        if (equipInfo is not { IsBind: true } piece)
        {
            TextTip.Show("装备未穿戴");
            return;
        }
        TakeOff.Ask(piece, unInlay => piece.Unset(unInlay, success =>
        {
            if (success)
                TextTip.Show("装备已被卸载");
            if (this)
                RefreshData();
        }));
    }

    public void BtnIntensify() => EquipBoard.LeaveToIntensify(equipInfo!);
    public void BtnGemStone() => EquipBoard.LeaveToGems(equipInfo!);
}
