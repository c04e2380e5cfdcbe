namespace GameUI;

/// <summary>A cost: the picture of an item and a number beside it.</summary>
public sealed class ItemAmountTipItem : BaseItem, IUpToDate
{
    public Text txtAmount;
    public Image imgIcon;

    /// <summary>Shows the price beside what the player holds now. Null when the number doesn't depend on that.</summary>
    Action? showPrice;

    /// <summary>Shows "cost/held", in red when the player holds too few.</summary>
    public void SetData(ItemAmount itemAmount) =>
        ShowPrice(itemAmount, () => $"{Number(itemAmount.Amount)}/{Number(itemAmount.Data.NowAmount)}");

    /// <summary>Shows "held/cost", the order of the screens on which heroes grow.</summary>
    public void SetHeldData(ItemAmount price) => ShowPrice(price, () => $"{Number(price.Data.NowAmount)}/{Number(price.Amount)}");

    public void ShowChanges() => showPrice?.Invoke();

    void ShowPrice(ItemAmount price, Func<string> text)
    {
        showPrice = () => Show(price, price.IsHeld ? Colored.DarkGreen(text()) : Colored.Red(text()));
        showPrice();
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
