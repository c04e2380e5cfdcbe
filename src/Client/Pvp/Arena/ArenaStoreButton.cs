/*
 * Opens the arena's shop when it is tapped.
 */
namespace GameUI;

public sealed class ArenaStoreButton : Component, IPointerClick
{
    public void OnPointerClick(PointerEvent e) => StoreBoard.Show(ShopType.Arena, false);
}
