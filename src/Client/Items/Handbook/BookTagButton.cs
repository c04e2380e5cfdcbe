/*
 * Keeps the enabled handbook tabs in a static list and highlights those whose itemClass equals
 * BookBoard.ShowItemClass. A tap switches the board and then repaints the tabs.
 */
namespace GameUI;

/// <summary>A tab of the handbook.</summary>
public sealed class BookTagButton : Component, IPointerClick
{
    static readonly List<BookTagButton> list = [];

    public EquipmentType itemClass;
    public SceneObject goActive;
    public SceneObject goDisactive;

    protected override void OnEnabled()
    {
        list.Add(this);
        SetThisActive();
    }

    protected override void OnDisabled() => list.Remove(this);

    public void SetThisActive()
    {
        goActive.Active = itemClass == BookBoard.ShowItemClass;
        goDisactive.Active = !goActive.Active;
    }

    public static void SetAllActive() => list.ForEach(tab => tab.SetThisActive());

    public void OnPointerClick(PointerEvent e)
    {
        // A tap on the current tab does nothing, and without a board there is no list to switch.
        if (itemClass == BookBoard.ShowItemClass || !BookBoard.instance)
            return;
        // Must precede SetAllActive, which reads the ShowItemClass that this call sets.
        BookBoard.instance.SetItemListInfo(itemClass);
        SetAllActive();
    }
}
