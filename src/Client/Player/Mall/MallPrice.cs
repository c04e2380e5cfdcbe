namespace GameUI;

/// <summary>A package's price and its discount, as its cell and its dialog show them.</summary>
public sealed class MallPrice : Component
{
    /// <summary>"免费" or a price in real money.</summary>
    public Text txtBuy;
    public Image imgCurrencyIcon;

    /// <summary>The price in a currency of the game; the full one when there is a discount.</summary>
    public Text txtPrice;
    public Text txtDiscountPrice;

    /// <summary>The line through the full price.</summary>
    public SceneObject goStrike;

    /// <summary>The parent is the label's background; hide the parent to hide both.</summary>
    public Text txtDiscount;

    public void SetData(MallPackageItemInfo package)
    {
        var price = package.Currency.Amount;
        var isInGame = !package.IsFree && !package.IsRMB;
        var isReduced = package.Discount >= 1;
        txtBuy.Object.Active = !isInGame;
        txtBuy.Value = package.IsFree ? "免费" : Client.Config.GetPriceText(price);
        imgCurrencyIcon.Object.Active = txtPrice.Object.Active = isInGame;
        imgCurrencyIcon.Sprite = AtlasManager.GetSprite(package.Currency.Data.Icon.Content);
        txtPrice.Value = $"{(isReduced ? Math.Ceiling(price * 10.0 / package.Discount) : price):#,0}";
        txtPrice.Color = txtPrice.Color.WithAlpha(isReduced ? .6f : 1);
        goStrike.Active = isReduced;
        txtDiscountPrice.Object.Active = isReduced && isInGame;
        txtDiscountPrice.Value = $"{price:#,0}";
        txtDiscount.Place.Parent!.Object.Active = isReduced;
        txtDiscount.Value = CommonUtil.GetChineseNum(package.Discount) + "折";
    }
}
