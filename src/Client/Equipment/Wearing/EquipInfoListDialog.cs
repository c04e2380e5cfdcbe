namespace GameUI;

/// <summary>One slot of a hero: the piece in it, and the pieces in the bag that fit.</summary>
public sealed class EquipInfoListDialog : DialogUI
{
    public static BaseUIInfo ThisInfo = new(UIType.Dialog_EquipInfoList, [UIItemName.DIALOG_BACKGROUND, "UI/Dialog/Equip/EquipInfoListDialog"])
    {
        IsNotCloseClear = true,
    };

    public SceneObject goEmpty;
    public LoopListContent loopListEquip;
    public EquipInfoRecommdItem nowEquipItem;
    public SceneObject goNowEquip;

    Action<EquipInfo>? OnClickItem;
    int EqIndex;
    HeroInfo heroinfo;
    EquipInfo? nowEquip;

    /// <param name="onClickItem">Called when a row is tapped beside its button. Null keeps the last callback.</param>
    public static void Show(HeroInfo info, Action<EquipInfo>? onClickItem, int EqIndex) =>
        UI.Dialog.ShowUI<EquipInfoListDialog>(ThisInfo, dialog => dialog.SetData(info, onClickItem, EqIndex));

    public void SetData(HeroInfo info, Action<EquipInfo>? onClickItem, int EqIndex)
    {
        heroinfo = info;
        this.EqIndex = EqIndex;
        OnClickItem = onClickItem ?? OnClickItem;
        Refresh();
    }

    /// <summary>The tip of a listed piece lies over this dialog. The piece may have been put on a hero, exchanged or strengthened there.</summary>
    public override void ResumeUI()
    {
        base.ResumeUI();
        if (heroinfo != null)
            loopListEquip.Refill(ShowSlot());
    }

    public void Refresh()
    {
        var candidates = ShowSlot();
        loopListEquip.ClearData();
        loopListEquip.setData(candidates);
    }

    /// <summary>Shows the piece in the slot and returns those that could take its place.</summary>
    List<EquipInfo> ShowSlot()
    {
        nowEquip = heroinfo.Equips[EqIndex];
        goNowEquip.Active = nowEquip != null;
        if (nowEquip != null)
            nowEquipItem.SetData(nowEquip);
        var candidates = heroinfo.GetOwnEquips(EqIndex);
        goEmpty.Active = candidates.Count == 0;
        return candidates;
    }

    internal void Bind(EquipInfoRecommListItem row)
    {
        row.OnClick = OnClickItem;
        if (nowEquip is { } worn)
            row.item.SetButton(true, "比较", piece => EquipCompareDialog.Show(worn, piece, heroinfo));
        else
            row.item.SetButton(true, "装备", Wear);
    }

    void Wear(EquipInfo piece)
    {
        CharacterBoard.instance!.Equip(piece);
        UI.Dialog.CloseUI();
    }

    public void BtnInlay() => EquipBoard.LeaveToGems(nowEquip!);
    public void BtnIntensify() => EquipBoard.LeaveToIntensify(nowEquip!);
    public void BtnBuild() => EquipBoard.LeaveTo(EquipBoard.ForgePageIndex);

    public void BtnUnEquip() => TakeOff.Ask(nowEquip!, unInlay =>
    {
        UI.Dialog.CloseUI();
        CharacterBoard.instance!.UnEquip(nowEquip!, unInlay);
    });
}
