/*
 * A click uses one potion through UseItem. Pressing schedules MulUseItem, which starts the pace
 * after HoldSeconds; from then on OnFrame calls UseItem whenever the pace says so, until the
 * pointer goes up. SetData has to come first, as the other methods read the potion from it.
 */
namespace GameUI;

/// <summary>One kind of stamina potion. A tap uses one; holding it uses one after the other, ever faster.</summary>
public sealed class StaminaPotionButton : Component, IHoldable, IUpToDate
{
    const float HoldSeconds = .5f;
    const float MinSpeed = 1;
    const float MaxSpeed = 3;
    const float SmoothingSeconds = 1;

    public Image sprIcon;
    public Image sprFrame;
    public Text labAmount;
    public Text labAddStamina;

    ItemData data;
    readonly HoldPace pace = new();

    /// <summary>The server has yet to answer. A hold repeats only afterwards, or it would ask for more potions than there are.</summary>
    bool isAsking;

    public void SetData(ItemData data)
    {
        this.data = data;
        sprIcon.Sprite = AtlasManager.GetSprite(data.Icon.Content);
        labAddStamina.Value = $"+{data.ItemParam}";
        SetAmount();
    }

    public void SetAmount()
    {
        var amount = data.NowAmount;
        PlaxoGrey.SetGreyMaterail(sprIcon, amount == 0);
        sprFrame.Sprite = amount > 0 ? AtlasManager.GetSprite(data.Icon.Frame) : AtlasManager.GetSprite("Frame_FG_RuneStone_0");
        labAmount.Object.Active = amount > 0;
        labAmount.Value = $"{amount}";
    }

    void IUpToDate.ShowChanges() => SetAmount();

    public void UseItem()
    {
        var stamina = Client.Me.Stamina;
        // A missing MyInfo and an amount of 0 both count as used up.
        if (data.MyInfo is not { Amount: > 0 } stack)
            TextTip.Show($"{data.Name}已用完");
        else if (stamina.IsReachLimit)
            TextTip.Show(BuyStaminaDialog.FullTip);
        else
        {
            isAsking = true;
            stack.Use(1, [], success =>
            {
                // Cleared on failure too, or a hold would never go on. The test of this skips the
                // redraw if the button is gone by the time of the reply.
                isAsking = false;
                if (success && this)
                    SetAmount();
            });
        }
    }

    public void MulUseItem() => pace.Start(MinSpeed);

    protected override void OnFrame()
    {
        // isAsking is tested first, so the pace does not advance while a reply is due.
        if (!isAsking && pace.Advance(MaxSpeed, SmoothingSeconds))
            UseItem();
    }

    public void OnPointerClick(PointerEvent e) => UseItem();
    public void OnPointerDown(PointerEvent e) => Object.CallLater(this, nameof(MulUseItem), HoldSeconds);

    public void OnPointerUp(PointerEvent e)
    {
        // Stop ends a hold that is running; CancelCalls drops one that has not begun, as when the
        // pointer goes up after .2 seconds.
        pace.Stop();
        Object.CancelCalls(this);
    }
}
