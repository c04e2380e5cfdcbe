/*
 * Shows one item to choose and follows the amount held. From OnEnabled on, each Item_AmountChange
 * event repeats SetAmount, which greys the cell and drops the selection at zero. A tap selects an
 * item in hand through CommonChooseDialog, and otherwise opens the item's tip.
 */
namespace GameUI;

/// <summary>One of the things that <see cref="CommonChooseDialog"/> offers, grey when the player has none.</summary>
public sealed class CommonChooseItem : Component, IPointerClick
{
    public Image sprIcon;
    public Image sprFrame;
    public Text labAmount;
    public Text labAddExp;
    public SceneObject goSelected;

    ItemData? data;

    protected override void OnEnabled() => Client.EventMgr.Listen(this, OnAmountChange, EventEnum.Item_AmountChange);

    void OnAmountChange(EventEnum type, params object[] args) => SetAmount();

    public void SetData(ItemData _data)
    {
        data = _data;
        sprIcon.Sprite = AtlasManager.GetSprite(data.Icon.Content);
        labAddExp.Value = data.Name;
        SetAmount();
    }

    public void SetAmount()
    {
        // The cell listens from OnEnabled on, so an event can come before SetData.
        if (data is null)
            return;
        var amount = data.NowAmount;
        PlaxoGrey.SetGreyMaterail(sprIcon, amount == 0);
        PlaxoGrey.SetGreyMaterail(sprFrame, amount == 0);
        // The frame name ends in the grade, or in 0 when none is held: a grade 3 item goes from
        // suffix 3 to 0 with its last unit.
        sprFrame.Sprite = AtlasManager.GetSprite($"{UIData.RuneStoneFrameName}{(amount == 0 ? 0 : data.Grade)}");
        labAmount.Object.Active = amount != 0;
        labAmount.Value = $"{amount}";
        if (amount == 0)
            goSelected.Active = false;
    }

    /// <summary>
    /// Takes the chosen item, so the cell lights up for its own item and goes dark for another.
    /// </summary>
    public void SelectIntensifySymbol(ItemData _data)
    {
        if (data is not null)
            goSelected.Active = data == _data;
    }

    public void OnPointerClick(PointerEvent e)
    {
        // A null item fails this pattern too and reaches Show, which answers with an error text.
        if (data is not { MyInfo: not null, NowAmount: > 0 })
            ItemInfoTipDialog.Show(data);
        else if (CommonChooseDialog.instance)
            CommonChooseDialog.instance.SelectIntensifySymbol(data);
    }
}
