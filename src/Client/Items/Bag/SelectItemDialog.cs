/*
 * Lists held items, optionally of a single type, and hands the tapped one to a callback. Both Show
 * overloads end in SetData, which stores the filter and the callback that later steps rely on.
 * Picking an item records it, runs the callback and then closes the dialog.
 */
namespace GameUI;

/// <summary>Lets the player pick one of the items they hold.</summary>
public sealed class SelectItemDialog : DialogUI<SelectItemDialog>
{
    public static BaseUIInfo ThisInfo = new(UIType.Dialog_SelectItem, [UIItemName.DIALOG_BACKGROUND, "UI/Dialog/Common/SelectItemDialog"]);

    public SceneObject goEmpty;
    public LoopListContent content;

    ItemType? type;
    Action<ItemData>? onSelect;

    public ItemData? selectedData { get; private set; }

    public static void Show(ItemType type, Action<ItemData>? onSelect) =>
        UI.Dialog.ShowUI<SelectItemDialog>(ThisInfo, dialog => dialog.SetData(type, onSelect));

    public static void Show(Action<ItemData>? onSelect) => UI.Dialog.ShowUI<SelectItemDialog>(ThisInfo, dialog => dialog.SetData(null, onSelect));

    /// <param name="type">Null offers items of every kind.</param>
    public void SetData(ItemType? type, Action<ItemData>? onSelect)
    {
        (this.type, this.onSelect) = (type, onSelect);
        content.setData(FindCandidates());
    }

    public override void ResumeUI()
    {
        base.ResumeUI();
        // The list is searched again with the stored type, so an item whose amount fell to zero
        // meanwhile drops out.
        content.Refill(FindCandidates());
    }

    List<ItemData> FindCandidates()
    {
        var candidates = Client.Item.GetItems(ItemClass.All).FindAll(item => (type == null || item.ItemType == type) && item.NowAmount > 0);
        // The empty hint is switched here, so it follows every search.
        goEmpty.Active = candidates.Count == 0;
        return candidates;
    }

    public void OnSelectItem(ItemData data)
    {
        selectedData = data;
        onSelect?.Invoke(data);
        UI.Dialog.CloseUI();
    }
}
