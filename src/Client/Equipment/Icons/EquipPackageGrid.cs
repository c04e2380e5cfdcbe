namespace GameUI;

/// <summary>The bag's equipment cell. A tap opens the piece's tip, or ticks the piece while the bag selects several.</summary>
public sealed class EquipPackageGrid : EquipItem
{
    public CommonRedPoint redPoint;
    public CommonEquipGems equipGems;

    /// <summary>The box and the tick of the multi-selection.</summary>
    public Image imgMulSlcFrm;
    public Image imgMulSlcFlag;

    public bool canMutiSelect { get; private set; }

    public override void RefreshData()
    {
        base.RefreshData();
        Object.Name = $"EquipGrid{itemIndex}";
        equipGems.SetInfo(info);
        redPoint.SetData(info?.Notify);
        var board = PackageBoard.instance;
        SetCanMutiSelcet(board && board.isOpenFilter && info is { IsBind: false });
        SetIsSelect(board && board.mutiSelectEquip.ContainsKey(itemIndex));
    }

    public override void SetCanMutiSelcet(bool can)
    {
        canMutiSelect = can;
        imgMulSlcFrm.Object.Active = can;
        SetIsSelect(false);
    }

    public void SetIsSelect(bool selected)
    {
        isSelect = selected;
        imgMulSlcFlag.Object.Active = canMutiSelect && selected;
    }

    public override void OnPointerClick(PointerEvent e)
    {
        if (info == null)
            return;
        if (canMutiSelect)
            SetIsSelect(!isSelect);
        else
            EquipInfoTipDialog.Show(info, null);
        onClieck?.Invoke(this, isSelect);
    }
}
