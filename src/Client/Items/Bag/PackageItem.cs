/*
 * Draws one cell of the bag grid and handles its clicks. OnSetItemData stores the entry and passes
 * through SetItemData to RefreshData, which can also be called alone to redraw the same entry.
 */
namespace GameUI;

/// <summary>A room of the bag: its part of a stack, or an empty cell for a null entry.</summary>
public class PackageItem : BaseLoopListItem, IPointerClick, IMultiSelect
{
    public CommonItemIcon itemIcon;
    public Text? txtExp;
    public Text? txtName;
    public Sprite sprDefFrame;

    protected Action<object, bool>? OnClick;

    public GridBagItemInfo? info { get; private set; }
    public bool MultiSelect { get; set; }
    public bool isSelcet { get; private set; }

    public override void OnSetItemData(int index, object? obj)
    {
        base.OnSetItemData(index, obj);
        info = obj as GridBagItemInfo;
        SetItemData();
    }

    public void SetItemData()
    {
        // Outside the bag menu the cell logs an error and is not drawn.
        if (UI.Dialog.CurrentMenu != UIType.Menu_Package)
        {
            Log.Error("Menu Error");
            return;
        }
        if (txtExp)
            txtExp.Object.Active = UI.Dialog.CurrentDialog == UIType.Dialog_HeroLvUp;
        RefreshData();
    }

    public override void RefreshData()
    {
        // Both texts are optional. They are blanked for an empty cell, because a recycled cell
        // still carries its last entry.
        if (txtExp)
            txtExp.Value = info == null ? "" : $"经验{info.Data.ItemParam:#,0}";
        if (txtName)
            txtName.Value = info?.Data.Name ?? "";
        if (info == null)
        {
            itemIcon.ShowEmpty(sprDefFrame);
            Object.Name = "Empty";
            return;
        }
        Object.Name = $"{info.Data.ID}";
        itemIcon.SetItemIconData(info.Data, info.Amount, "");
    }

    public virtual void OnPointerClick(PointerEvent e)
    {
        // In multi-select a click flips the mark and opens no details; an empty cell has none to
        // open.
        if (MultiSelect)
            isSelcet = !isSelcet;
        else if (info is { Amount: > 0 })
            PackageItemInfoDialog.Show(info);
    }

    /// <summary>
    /// Passing null keeps the present handler.
    /// </summary>
    public void SetSelectEven(Action<object, bool>? OnDone) => OnClick = OnDone ?? OnClick;

    public virtual void SetCanMutiSelcet(bool can) { }
}
