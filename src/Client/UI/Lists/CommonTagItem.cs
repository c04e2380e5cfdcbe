namespace GameUI;

/// <summary>One of several words that can be chosen together.</summary>
public class CommonTagItem : BaseLoopListItem, IPointerDown
{
    public bool isSelect;
    public Text txt_Name;
    public Image img_Select;

    /// <summary>Told the word's place and whether it is chosen now.</summary>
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
