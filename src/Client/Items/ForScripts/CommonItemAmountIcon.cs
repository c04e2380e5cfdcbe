namespace GameUI;

/// <summary>An item icon as the list cell of an <see cref="ItemAmount"/>.</summary>
public class CommonItemAmountIcon : CommonItemIcon
{
    public int amount { get; private set; }

    public override void OnSetItemData(int index, object? obj)
    {
        base.OnSetItemData(index, obj);
        if (obj is not ItemAmount entry)
            return;
        amount = entry.Amount;
        SetItemIconData(entry.Data, amount, "");
    }
}
