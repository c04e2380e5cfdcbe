namespace GameUI;

public sealed class ArenaStoreButton : Component, IPointerClick
{
    // TODO(shops): StoreBoard.Show(ShopType.Arena, false) when the shop's function is unlocked
    public void OnPointerClick(PointerEvent e) => ScreenButton.Open("StoreBoard", "Shop.Arena");
}
