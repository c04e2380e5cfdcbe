/*
 * Opens the store at the conquest shop when clicked.
 */
namespace GameUI;

public sealed class ConquestStoreButton : Component, IPointerClick
{
    public void OnPointerClick(PointerEvent e) => StoreBoard.Show(ShopType.Conquest, false);
}
