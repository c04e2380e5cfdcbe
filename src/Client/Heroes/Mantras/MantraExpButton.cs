/*
 * Lets the player pick units of one potion for raising a mantra. SetData binds the item and wraps
 * the stock in a material; a tap runs AddButton, which hands that material to the dialog and
 * updates the count. Pressing schedules AddPressButton, which repeats AddButton until the pointer
 * is lifted or the button is disabled. The cut button takes units back and has the dialog refresh.
 */
namespace GameUI;

/// <summary>One kind of potion in the <see cref="MantraLvUpDialog"/>. A tap selects a unit; holding selects one after the other.</summary>
public sealed class MantraExpButton : Component, IHoldable
{
    const float HoldSeconds = .5f;

    public Image imgIcon;
    public Image imgFrame;
    public Text txtAmount;
    public Text txtAddExp;

    /// <summary>Its parent hides while nothing is selected.</summary>
    public EnchantItemCutButton cutButton;

    /// <summary>Units a second while it is held.</summary>
    public float speed = 7;

    /// <summary>Whether the player has selected some.</summary>
    internal bool IsUsed => mat is { UsedAmount: > 0 };

    ItemData data;

    /// <summary>Null when the player has none.</summary>
    MantraIntensifierMat? mat;

    public void SetData(MantraIntensifier intensifier, ItemData item)
    {
        data = item;
        imgIcon.Sprite = AtlasManager.GetSprite(item.Icon.Content);
        txtAddExp.Value = $"<color=#31637AFF>经验</color>+{item.ItemParam:#,0}";
        SetAmount();
        // Made anew with each SetData from the stock at that moment; without stock it is null, and
        // AddButton answers with a tip.
        mat = item.NowAmount >= 1 ? new(intensifier, new(item, item.NowAmount)) : null;
        // Reads mat when pressed, so it works on the material that is current then.
        cutButton.cutAction = () =>
        {
            mat?.Remove();
            UpdateData();
            MantraLvUpDialog.Instance!.RefreshData(false);
        };
    }

    public void SetAmount()
    {
        // Draws the plain stock with nothing selected. A potion of grade 3 with none held gets the
        // frame of grade 0, a grey icon and no number.
        var held = data.NowAmount;
        PlaxoGrey.SetGreyMaterail(imgIcon, held == 0);
        imgFrame.Sprite = AtlasManager.GetSprite(UIData.RuneStoneFrameName + (held > 0 ? data.Grade : 0));
        txtAmount.Value = $"{held}";
        txtAmount.Object.Active = held > 0;
        cutButton.Place.Parent!.Object.Active = false;
    }

    public void UpdateData()
    {
        if (mat == null)
            return;
        // With 2 of 9 selected it reads "2/9", with none selected "9".
        txtAmount.Value = mat.UsedAmount > 0 ? $"{mat.UsedAmount}/{mat.TotalAmount}" : $"{mat.TotalAmount}";
        cutButton.Place.Parent!.Object.Active = mat.UsedAmount > 0;
    }

    public void AddButton()
    {
        if (mat == null)
        {
            TextTip.Show("当前材料已用完");
            return;
        }
        MantraLvUpDialog.Instance!.AddMat(mat);
        UpdateData();
    }

    public void AddPressButton() => this.Repeat(AddButton, HoldSeconds, speed);

    public void OnPointerClick(PointerEvent e) => AddButton();
    /// <summary>
    /// Waits half a second, so a shorter press counts as a tap; lifting the pointer before then
    /// cancels the call.
    /// </summary>
    public void OnPointerDown(PointerEvent e) => Object.CallLater(this, nameof(AddPressButton), HoldSeconds);
    public void OnPointerUp(PointerEvent e) => Object.CancelCalls(this);
    /// <summary>
    /// A button that is hidden while pressed may get no pointer-up, so the repeating is stopped
    /// here too.
    /// </summary>
    protected override void OnDisabled() => Object.CancelCalls(this);
}
