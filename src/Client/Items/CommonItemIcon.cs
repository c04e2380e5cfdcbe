namespace GameUI;

/// <summary>An item in its frame, with its amount and name: the one that all screens show. A template may leave parts out.</summary>
public class CommonItemIcon : BaseLoopListItem
{
    public Image? sprIcon;
    public Image? sprFrame;
    public Image? sprMark;
    public Text? labAmount;
    public Text? labName;

    public ItemData? data { get; private set; }

    /// <param name="_Amount">Shown from 1 on.</param>
    /// <param name="_topName">Stands before the amount: "x", or nothing.</param>
    public void SetItemIconData(ItemData? _data, int? _Amount, string _topName)
    {
        if (_data == null)
            return;
        SetItemData(_data);
        if (!labAmount)
            return;
        labAmount.Object.Active = _Amount >= 1;
        labAmount.Value = _topName + CommonUtil.GetAbbreviatedNumber(_Amount ?? 0);
    }

    public void SetItemData(ItemData _data)
    {
        data = _data;
        Show(sprIcon, data.Icon.Content);
        Show(sprFrame, data.Icon.Frame);
        Show(sprMark, data.Icon.Mark);
        if (labName)
            labName.Value = data.Name;
    }

    static void Show(Image? image, SpriteData? picture)
    {
        if (!image)
            return;
        image.Object.Active = picture != null;
        if (picture != null)
            image.Sprite = AtlasManager.GetSprite(picture);
    }

    public override void OnSetItemData(int index, object? obj)
    {
        base.OnSetItemData(index, obj);
        if (obj is ItemData item && item != data)
            SetItemData(item);
    }
}
