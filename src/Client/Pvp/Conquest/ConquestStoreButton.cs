namespace GameUI;

public sealed class ConquestStoreButton : Component, IPointerClick
{
    // TODO(shops): StoreBoard.Show(ShopType.Conquest, false) when the shop's function is unlocked
    public void OnPointerClick(PointerEvent e) => ScreenButton.Open("StoreBoard", "Shop.Conquest");
}
