namespace GameUI;

/// <summary>A tag in a list that allows several selections.</summary>
public class CommonTagItem : BaseLoopListItem, IPointerDown
{
    public bool isSelect;
    public Text txt_Name;
    public Image img_Select;

    /// <summary>Called with the tag's index and whether it is now selected.</summary>
    public Action<int, bool>? OnClick;

    public override void OnSetItemData(int index, object? obj)
    {
        base.OnSetItemData(index, obj);
        txt_Name.Value = (string)obj!;
        img_Select.Object.Active = isSelect;
    }

    public virtual void OnPointerDown(PointerEvent e)
    {
        isSelect = !isSelect;
        img_Select.Object.Active = isSelect;
        OnClick?.Invoke(itemIndex, isSelect);
    }
}
