using ZorvPlugin.Focus;

namespace GameUI;

/// <summary>A selectable item with the amount held. Its owner can reserve units before the server is asked to spend them.</summary>
public class CommonItemListItem : BaseLoopListItem, IPointerDown
{
    public const string ItemFrame = "Frame_FG_RuneStone_4";

    public Image sprIcon;
    public Image sprFrame;
    public Image sprMark;
    public Text lab_Amount;
    public SceneObject goSelected;
    public bool IsSelect;
    public Action<CommonItemListItem, bool>? OnSelect;

    public ItemData? data { get; private set; }

    /// <summary>The units reserved by <see cref="Expend"/> since the last <see cref="UpdateData"/>.</summary>
    public int ExpendCacheAmount { get; private set; }

    protected override void OnStarted()
    {
        if (Object.Get<FocusItem>() is { } focus)
            focus.OnGetFocus += ToggleSelection;
    }

    public override void OnSetItemData(int index, object? obj)
    {
        base.OnSetItemData(index, obj);
        if (obj is ItemData item && item != data)
            SetData(item);
    }

    public void SetData(ItemData item)
    {
        data = item;
        sprIcon.Sprite = AtlasManager.GetSprite(item.Icon.Content);
        sprFrame.Sprite = item.ItemType == ItemType.CommonStone
            ? AtlasManager.GetSprite(item.Icon.Frame.AtlasName, ItemFrame)
            : AtlasManager.GetSprite(item.Icon.Frame);
        if (item.Icon.Mark is { } mark)
            sprMark.Sprite = AtlasManager.GetSprite(mark);
        sprMark.Color = sprMark.Color.WithAlpha(item.Icon.Mark == null ? 0 : 1);
        lab_Amount.Value = $"{item.NowAmount}";
        Object.Name = $"{item.ID}";
    }

    public void OnPointerDown(PointerEvent e) => ToggleSelection();

    void ToggleSelection()
    {
        IsSelect = !IsSelect;
        goSelected.Active = IsSelect;
        OnSelect?.Invoke(this, IsSelect);
    }

    public void UpdateData()
    {
        lab_Amount.Value = $"{data?.NowAmount}";
        ExpendCacheAmount = 0;
    }

    /// <summary>Reserves units and shows the rest. Returns false when too few are left.</summary>
    public bool Expend(int n)
    {
        var rest = (data?.NowAmount ?? 0) - n - ExpendCacheAmount;
        if (rest < 0)
            return false;
        lab_Amount.Value = $"{rest}";
        ExpendCacheAmount += n;
        return true;
    }
}
