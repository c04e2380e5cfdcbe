/*
 * Shows one item amount as a row; the icon gets no amount because a separate text carries it,
 * grouped by thousands, so 12000 reads 12,000.
 */
namespace GameUI;

/// <summary>A row of the <see cref="OnlineRewardDialog"/>.</summary>
public sealed class OnlineRewardListItem : ListCell<ItemAmount?>
{
    public CommonItemIcon itemIcon;
    public Text txtName;
    public Text txtAmount;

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
