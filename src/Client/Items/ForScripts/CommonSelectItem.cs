/*
 * Draws an item with its amount and passes taps on to its owner. Binding a cell clears the tick
 * and leaves multi-select mode, so a reused cell starts unticked. In that mode a tap flips the
 * tick and reports it through OnMutilSelect before OnClieck, which runs in both modes.
 */
namespace GameUI;

/// <summary>The list cell of an <see cref="ItemAmount"/> that can be tapped, or ticked together with others.</summary>
public class CommonSelectItem : BaseLoopListItem, IPointerClick, IMultiSelect
{
    public SceneObject goSelectFlag;
    public Image imgItemFrame;
    public Image imgItemIcon;
    public Text txtName;
    public Text txtAmount;
    public bool isSelect;
    public Action<CommonSelectItem>? OnClieck;
    public Action<CommonSelectItem, bool>? OnMutilSelect;

    bool multiSelect;

    public ItemAmount? data { get; private set; }

    public bool MultiSelect
    {
        get => multiSelect;
        set
        {
            multiSelect = value;
            // The flag needs both the mode and the tick. Leaving the mode hides it without
            // clearing isSelect.
            goSelectFlag.Active = value && isSelect;
        }
    }

    public override void OnSetItemData(int index, object? obj)
    {
        base.OnSetItemData(index, obj);
        // An object of another type keeps the previous entry, which is then drawn again.
        data = obj as ItemAmount ?? data;
        isSelect = false;
        MultiSelect = false;
        if (data == null)
            return;
        imgItemFrame.Sprite = AtlasManager.GetSprite(data.Data.Icon.Frame);
        imgItemIcon.Sprite = AtlasManager.GetSprite(data.Data.Icon.Content);
        if (data.Data.Name != "")
            txtName.Value = data.Data.Name;
        txtAmount.Value = $"{data.Amount}";
    }

    public override void RefreshData() => MultiSelect = false;

    public void OnPointerClick(PointerEvent e)
    {
        if (multiSelect)
        {
            isSelect = !isSelect;
            goSelectFlag.Active = isSelect;
            OnMutilSelect?.Invoke(this, isSelect);
        }
        OnClieck?.Invoke(this);
    }

    public void SetSelectEven(Action<object, bool>? OnDone) { }
    public void SetCanMutiSelcet(bool can) { }
}
