namespace GameUI;

/// <summary>Keeps the hero list from scrolling while the icon of its cell follows the pointer.</summary>
public sealed class FightHeroItemDrager : Component, IDrag
{
    public FightHeroItem Item;

    public bool Takes(PointerEvent e) => Item.IsDragging;
    public void OnDrag(PointerEvent e) { }
}
