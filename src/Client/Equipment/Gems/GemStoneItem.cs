namespace GameUI;

/// <summary>A gem in the list of <see cref="GemStonePage"/>. A tap sets it into the piece.</summary>
public sealed class GemStoneItem : BaseLoopListItem, IPointerClick
{
    public CommonItemIcon Icon;
    public Text txtName;

    public ItemData? data { get; private set; }

    public override void OnSetItemData(int index, object? obj)
    {
        base.OnSetItemData(index, obj);
        if (obj is not ItemData gem)
            return;
        data = gem;
        Icon.SetItemIconData(gem, gem.NowAmount, "");
        txtName.Value = $"{gem.Name}\n{Client.Equip.GetGemData(gem.ID)?.Desc}";
    }

    public void OnPointerClick(PointerEvent e)
    {
        if (GemStonePage.Instance)
            GemStonePage.Instance.BtnInlay(data);
    }
}
