namespace GameUI;

/// <summary>Keeps a sell button switched off until the shop is unlocked.</summary>
public sealed class PackageSaleButton : Component
{
    public Button? button;

    public static SystemFunc? ShopFunc => Client.Shop.GetFunc(ShopType.Normal);

    protected override void OnEnabled()
    {
        if (!button)
            return;
        button.Usable = ShopFunc is not { Unlocked: false };
        PlaxoGrey.SetGrey(button, !button.Usable);
    }
}
