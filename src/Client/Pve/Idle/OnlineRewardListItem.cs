namespace GameUI;

/// <summary>A row of the <see cref="OnlineRewardDialog"/>.</summary>
public sealed class OnlineRewardListItem : BaseLoopListItem
{
    public CommonItemIcon itemIcon;
    public Text txtName;
    public Text txtAmount;

    ItemAmount? info;

    public override void OnSetItemData(int index, object? obj)
    {
        base.OnSetItemData(index, obj);
        info = obj as ItemAmount;
        RefreshData();
    }

    public override void RefreshData()
    {
        if (info == null)
            return;
        Object.Name = $"{info.Data.ID}";
        itemIcon.SetItemIconData(info.Data, null, "");
        txtName.Value = info.Data.Name;
        txtAmount.Value = $"数量：{info.Amount:#,0}";
    }
}
