namespace GameUI;

/// <summary>The bag's item cell. A tap opens the details of the stack, or ticks the cell while the bag's filter is open.</summary>
public sealed class ItemPackageGrid : PackageItem
{
    /// <summary>The box and the tick of the multi-selection.</summary>
    public Image imgMulSlcFrm;
    public Image imgMulSlcFlag;

    public bool isSelect { get; private set; }
    public bool canMutiSelect { get; private set; }

    public GridStat state => info == null ? GridStat.Empty : info.Amount < info.Data.MaxAmount ? GridStat.Have : GridStat.Full;

    public override void RefreshData()
    {
        base.RefreshData();
        var board = PackageBoard.instance;
        SetCanMutiSelcet(board && board.isOpenFilter && info != null);
        SetIsSelect(board && board.mutiSelectItem.ContainsKey(itemIndex));
    }

    public override void SetCanMutiSelcet(bool can)
    {
        canMutiSelect = can;
        imgMulSlcFrm.Object.Active = can;
        SetIsSelect(false);
    }

    public void SetIsSelect(bool value)
    {
        isSelect = value;
        imgMulSlcFlag.Object.Active = canMutiSelect && value;
    }

    public override void OnPointerClick(PointerEvent e)
    {
        if (info == null)
            return;
        if (canMutiSelect)
            SetIsSelect(!isSelect);
        else
            PackageItemInfoDialog.Show(info);
        OnClick?.Invoke(this, isSelect);
    }
}
