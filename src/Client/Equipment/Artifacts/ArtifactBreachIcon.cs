/*
 * Turns taps and holds on one kind of ticket into changes of a selection that it shares with the
 * dialog. AddAmount and SubAmount change the selection and then call onChanged, whose refresh
 * comes back through UpdateData to redraw the icon. SetIconData has to run before the rest, as it
 * supplies the item, the selection and the callback.
 */
namespace GameUI;

/// <summary>One tier of breach tickets. A tap adds one; holding it adds one after the other.</summary>
public sealed class ArtifactBreachIcon : Component, IHoldable
{
    const float HoldSeconds = 1;

    public CommonItemIcon itemIcon;
    public EnchantItemCutButton cutButton;
    public Text txtBonus;

    /// <summary>Tickets a second while the icon is held.</summary>
    public float speed = 15;

    ItemData itemInfo;
    ArtifactTicketsCount selection;
    Action onChanged;

    public void SetIconData(ItemData itemData, ArtifactTicketsCount selection, Action onChanged)
    {
        itemInfo = itemData;
        this.selection = selection;
        this.onChanged = onChanged;
        cutButton.cutAction = SubAmount;
        txtBonus.Value = $"{itemData.Name} +{itemData.ItemParam}%";
    }

    public void UpdateData()
    {
        var count = selection.Count(itemInfo);
        var held = itemInfo.NowAmount;
        itemIcon.SetItemIconData(itemInfo, held, "");
        itemIcon.labAmount!.Object.Active = true;
        // With 2 of 5 tickets chosen this reads "2/5"; with none chosen it reads "5".
        itemIcon.labAmount.Value = count > 0 ? $"{count}/{held}" : $"{held}";
        cutButton.Object.Active = count > 0;
        PlaxoGrey.SetGreyMaterail(itemIcon.sprIcon!, held < 1);
        PlaxoGrey.SetGreyMaterail(itemIcon.sprFrame!, held < 1);
        if (held == 0)
            itemIcon.sprFrame!.Sprite = AtlasManager.GetSprite("Frame_FG_RuneStone_0");
    }

    public void AddAmount()
    {
        selection.Add(itemInfo);
        onChanged();
    }

    public void SubAmount()
    {
        selection.Remove(itemInfo);
        onChanged();
    }

    public void OnPointerClick(PointerEvent e) => AddAmount();
    public void OnPointerDown(PointerEvent e) => this.Repeat(AddAmount, HoldSeconds, speed);
    public void OnPointerUp(PointerEvent e) => Object.CancelCalls(this);
    /// <summary>
    /// Ends a hold as well when the icon is switched off before the pointer is lifted, so no
    /// further tickets are added while it is hidden.
    /// </summary>
    protected override void OnDisabled() => Object.CancelCalls(this);
}
