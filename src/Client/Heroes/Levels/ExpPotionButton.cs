/*
 * Shows one potion kind with its held amount and sends a tap to the ExpPotionDialog above it in
 * the scene tree. SetData stores the kind, and SetAmount redraws from the current NowAmount
 * whenever SetData, the dialog or IUpToDate asks for it. The dialog passes its choice to
 * SelectExpPotion on its buttons, which moves the mark.
 */
namespace GameUI;

/// <summary>One kind of experience potion in a level-up dialog, grey when the player has none.</summary>
public sealed class ExpPotionButton : Component, IPointerClick, IUpToDate
{
    public Image sprIcon;
    public Image sprFrame;
    public Text labAmount;
    public Text labAddExp;
    public SceneObject goSelected;

    public ItemData? data { get; private set; }

    public void SetData(ItemData data)
    {
        this.data = data;
        sprIcon.Sprite = AtlasManager.GetSprite(data.Icon.Content);
        labAddExp.Value = $"<color=#31637AFF>经验</color>+{data.ItemParam:#,0}";
        SetAmount();
    }

    public void SetAmount()
    {
        // RefreshExpPotion also reaches buttons beyond the last potion kind, which may have no
        // data.
        if (data == null)
            return;
        var isHeld = data.NowAmount > 0;
        PlaxoGrey.SetGreyMaterail(sprIcon, !isHeld);
        PlaxoGrey.SetGreyMaterail(sprFrame, !isHeld);
        sprFrame.Sprite = AtlasManager.GetSprite($"{UIData.RuneStoneFrameName}{(isHeld ? data.Grade : 0)}");
        labAmount.Value = isHeld ? $"{data.NowAmount}" : "";
        // This only takes the mark away; SelectExpPotion alone turns it on.
        if (!isHeld)
            goSelected.Active = false;
    }

    void IUpToDate.ShowChanges() => SetAmount();

    /// <summary>
    /// The amount check also rejects a button without data, which would otherwise match a null
    /// selection.
    /// </summary>
    public void SelectExpPotion(ItemData? item) => goSelected.Active = item == data && data is { NowAmount: > 0 };

    public void OnPointerClick(PointerEvent e)
    {
        if (data is { NowAmount: > 0 })
            Object.GetAbove<ExpPotionDialog>()!.SelectExpPotion(data);
        else
            ItemInfoTipDialog.Show(data);
    }
}
