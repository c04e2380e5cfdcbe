/*
 * Keeps a chosen number of signs between what the slot still allows and one, and sends that number
 * to the player's slot. SetData takes the starting values and must run before the buttons, which
 * all read its fields. The amount buttons go through SetUseAmount, and UseButton checks the slot,
 * the signs and the time left before DoUseProtect sends the request.
 */
namespace GameUI;

/// <summary>Spends protection signs on the player's slot.</summary>
public sealed class MineProtectSignDialog : DialogUI
{
    const string NoSlot = "未占领任何资源位";
    const string AtLimit = "使用次数达到上限";

    public static BaseUIInfo ThisInfo = new(UIType.Dialog_MineProtectSign, [UIItemName.DIALOG_BACKGROUND, "UI/Dialog/Mine/MineProtectSignDialog"]);

    public CommonItemIcon itemIcon;
    public Text labName;
    public Text labNowAmount;
    public Text labUseAmount;
    public Text labMaxAmount;
    public Text labTip;
    public Color32 amountColor = new(0, 200, 0, 255);

    ItemAmount protectSign;
    int chipAmount;
    int maxCount;

    /// <summary>
    /// Without a slot the comparison with null is false, so this reads as not at the limit.
    /// </summary>
    static bool IsAtLimit => Client.Mine.MyMine?.ProtectCount >= Client.Mine.MaxUseProtectCount;

    /// <summary>
    /// ItemParam is the minutes one sign gives: 3 signs of 30 make 90.
    /// </summary>
    int Minutes => chipAmount * protectSign.Data.ItemParam;

    public static void Show()
    {
        if (Client.Mine.MyMine == null)
            TextTip.Show(NoSlot);
        else
            UI.Dialog.ShowUI<MineProtectSignDialog>(ThisInfo);
    }

    public override void SetData()
    {
        protectSign = Client.Mine.ProtectSign;
        maxCount = Client.Mine.MyMine?.RemainUseProtectCount ?? 0;
        // Starts at one sign, or at 0 when none can be used, which RefreshUseInfo shows without a
        // number of minutes.
        chipAmount = Math.Min(1, maxCount);
        itemIcon.SetItemIconData(protectSign.Data, null, "");
        labName.Value = protectSign.Data.Name;
        labNowAmount.Value = $"{UIData.StrColorDarkRed}拥有 {UIData.ColorText($"{protectSign.Amount}", amountColor)} 件{UIData.StrColorEnd}";
        labMaxAmount.Value = $"{maxCount}";
        RefreshUseInfo();
    }

    void RefreshUseInfo()
    {
        labUseAmount.Value = $"{chipAmount}";
        labTip.Value = chipAmount > 0 ? $"共增加 {Colored.DarkGreen(Minutes)} 分钟保护时间" : IsAtLimit ? AtLimit : "";
    }

    public void AddUseAmount() => SetUseAmount(chipAmount + 1);
    public void ReduceUseAmount() => SetUseAmount(chipAmount - 1);
    public void MaxUseAmount() => SetUseAmount(maxCount);

    void SetUseAmount(int amount)
    {
        if (!CanUseSigns())
            return;
        // Math.Clamp throws when its minimum exceeds its maximum, so CanUseSigns must first have
        // ensured that maxCount is at least 1.
        chipAmount = Math.Clamp(amount, 1, maxCount);
        RefreshUseInfo();
    }

    /// <summary>Returns whether one more sign can be used, and tells the reason when not.</summary>
    bool CanUseSigns()
    {
        // The limit is tested first because maxCount may be 0 for that reason too, and the
        // shortage message would then mislead.
        if (IsAtLimit)
        {
            TextTip.Show(AtLimit);
            return false;
        }
        if (maxCount > 0)
            return true;
        TextTip.Show($"{protectSign.Data.Name}数量不足");
        ItemInfoTipDialog.Show(protectSign.Data);
        return false;
    }

    public void UseButton()
    {
        if (Client.Mine.MyMine is not { } slot)
        {
            TextTip.Show(NoSlot);
            return;
        }
        if (!CanUseSigns())
            return;
        // The new protection begins where the running one ends.
        var unprotected = slot.EndTime - Client.System.NowTimeStamp - slot.RemainSafeTime;
        if (slot.IsOutDate)
            TextTip.Show("资源位已过期");
        else if (unprotected >= Minutes * 60)
            DoUseProtect();
        else
            NoticeTip.Warn("保护时间将溢出，是否继续？", DoUseProtect);
    }

    /// <summary>
    /// Reads MyMine again, since the slot can change while the warning waits for an answer.
    /// </summary>
    void DoUseProtect() => Client.Mine.MyMine?.UseProtect(chipAmount, success =>
    {
        if (success)
            UI.Dialog.CloseDialog(ThisInfo.Type);
        MineBoard.instance?.Reload(); // When it was refused, another player has taken the slot.
    });
}
