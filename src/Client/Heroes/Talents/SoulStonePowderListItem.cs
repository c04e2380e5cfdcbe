namespace GameUI;

/// <summary>A stack of soul stones in the <see cref="SoulStonePowderDialog"/>. A tap adds one; holding adds faster and faster.</summary>
public class SoulStonePowderListItem : BaseLoopListItem, IHoldable
{
    const float HoldSeconds = .5f;

    public CommonItemIcon itemIcon;

    /// <summary>Its parent shows only while a stone is chosen.</summary>
    public EnchantItemCutButton cutButton;
    public Text labAmout;

    /// <summary>While the cell is held, the wait between two stones is 1 / speed² seconds.</summary>
    public float minSpeed = 2, maxSpeed = 10;

    /// <summary>Seconds in which the speed nears its maximum.</summary>
    public float addTime = 1;

    readonly HoldPace pace = new();

    public BagItemInfo info { get; private set; } = null!;

    static SoulStonePowderDialog Dialog => SoulStonePowderDialog.instance!;

    public override void OnSetItemData(int index, object? obj)
    {
        base.OnSetItemData(index, obj);
        StopHolding();
        SetIconData((BagItemInfo)obj!);
    }

    public override void RefreshData() => SetIconData(info);

    public void SetIconData(BagItemInfo stack)
    {
        info = stack;
        itemIcon.SetItemIconData(stack.Data, null, "");
        cutButton.cutAction = () => Choose(-1);
        UpdateData();
    }

    public void UpdateData()
    {
        var chosen = Dialog.GetChoice(info.Data).Amount;
        labAmout.Value = chosen > 0 ? $"{chosen}/{info.Amount}" : $"{info.Amount}";
        cutButton.Place.Parent!.Object.Active = chosen > 0;
    }

    public void AddButton()
    {
        if (Dialog.GetChoice(info.Data).Amount < info.Amount && Dialog.CanAddThisPowder(SoulStonePowderDialog.RateOf(info.Data)))
            Choose(1);
        else
            StopHolding();
    }

    void Choose(int more)
    {
        var choice = Dialog.GetChoice(info.Data);
        choice.Amount += more;
        Dialog.SetSoulStone(choice);
        UpdateData();
    }

    public void AddPressButton() => pace.Start(minSpeed);

    public virtual void OnPointerClick(PointerEvent e) => AddButton();
    public virtual void OnPointerDown(PointerEvent e) => CallLater(AddPressButton, HoldSeconds);
    public virtual void OnPointerUp(PointerEvent e) => StopHolding();

    void StopHolding()
    {
        pace.Stop();
        Object.CancelCalls(this);
    }

    protected override void OnFrame()
    {
        if (pace.Advance(maxSpeed, addTime))
            AddButton();
    }
}
