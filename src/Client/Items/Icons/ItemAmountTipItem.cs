namespace GameUI;

/// <summary>A cost: the picture of an item and a number beside it.</summary>
public sealed class ItemAmountTipItem : BaseItem
{
    public Text txtAmount;
    public Image imgIcon;

    /// <summary>Shows "cost/held", in red when the player holds too few.</summary>
    public void SetData(ItemAmount itemAmount)
    {
        var held = itemAmount.Data.NowAmount;
        var color = itemAmount.Amount <= held ? UIData.StrColorDarkGreen : UIData.StrColorRed;
        Show(itemAmount, $"{color}{Number(itemAmount.Amount)}/{Number(held)}{UIData.StrColorEnd}");
    }

    public void SetData(ItemAmount itemAmount, string unit) =>
        Show(itemAmount, Colored.DarkGreen($"{Number(itemAmount.Amount)}{unit}"));

    public void SetData(ItemAmount itemAmount, Color color)
    {
        txtAmount.Color = color;
        Show(itemAmount, Number(itemAmount.Amount));
    }

    public void SetData(BagItemInfo info) => SetData(info, "");

    void Show(ItemAmount item, string text)
    {
        imgIcon.Sprite = AtlasManager.GetSprite(item.Data.Icon.Content);
        txtAmount.Value = text;
    }

    static string Number(int amount) => CommonUtil.AmountText(amount);
}
