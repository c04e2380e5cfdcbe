/*
 * Lets the player choose a number of shakes, shows its price from ModMoneyTree, and splits it into
 * a free and a paid request. It closes before sending and leaves the total in MoneyTreeDialog,
 * which matches the replies against it.
 */
namespace GameUI;

/// <summary>Asks how often to shake the tree at once.</summary>
public sealed class MoneyTreeContinueDialog : DialogUI<MoneyTreeContinueDialog>
{
    public static BaseUIInfo ThisInfo = new(UIType.Dialog_MoneyTreeContinue, [UIItemName.DIALOG_BACKGROUND, "UI/Dialog/MoneyTree/MoneyTreeContinueDialog"]);

    public Text labUseCount;
    public Text labGemCount;

    int shakeCount = 1;

    static ModMoneyTree Module => Client.MoneyTree;

    public static void Show() => UI.Dialog.ShowUI<MoneyTreeContinueDialog>(ThisInfo);

    public override void SetData() => ChangeShakeCount(0, isMax: false);

    public override void ResumeUI()
    {
        base.ResumeUI();
        SetData();
    }

    public void ChangeShakeCount(int count, bool isMax)
    {
        // At least 1, because Math.Clamp throws when its maximum is below its minimum.
        var most = Math.Max(Module.RemainShakeCount, 1);
        shakeCount = isMax ? most : Math.Clamp(shakeCount + count, 1, most);
        labUseCount.Value = $"{shakeCount}";
        labGemCount.Value = $"x{Module.CostGemByShakeCount(shakeCount):#,0}";
    }

    public void Shake()
    {
        if (!MoneyTreeDialog.CanAfford(shakeCount))
            return;
        UI.Dialog.CloseUI();
        // Set before the requests, so that OnShake compares their replies with the new total.
        MoneyTreeDialog.instance?.ShakeCount = shakeCount;
        // Free shakes are used first: 5 chosen with 2 free sends 2 free and 3 paid.
        var free = Math.Clamp(Module.RemainFreeShakeCount, 0, shakeCount);
        if (free > 0)
            Module.ShakeMoneyTreeFree(free);
        if (free < shakeCount)
            Module.ShakeMoneyTreePay(shakeCount - free);
    }
}
