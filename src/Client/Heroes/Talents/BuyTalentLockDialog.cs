/*
 * Lets the player choose a number of talent locks and buy them with gems. SetData starts at one
 * lock, ChangeBuyAmount keeps the amount and price texts in step with chipAmount, and UseButton
 * checks gems and the carrying limit before DoBuyTalentLock sends the request.
 */
namespace GameUI;

/// <summary>Sells talent locks for gems.</summary>
public sealed class BuyTalentLockDialog : DialogUI<BuyTalentLockDialog>
{
    public static BaseUIInfo ThisInfo = new(UIType.Dialog_BuyTalentLock, [UIItemName.DIALOG_BACKGROUND, "UI/Dialog/Character/BuyTalentLockDialog"]);

    public CommonItemIcon itemIcon;
    public Text txtHasAmount;
    public Text txtTotalPrice;
    public Text txtBuyAmount;

    int chipAmount = 1;

    static BagItemInfo Locks => Client.Me.TalentLock;
    int Price => chipAmount * Client.Talent.TalentLockPrice;

    public static void Show() => UI.Dialog.ShowUI<BuyTalentLockDialog>(ThisInfo);

    public override void SetData()
    {
        chipAmount = 1;
        itemIcon.SetItemIconData(Locks.Data, null, "");
        txtHasAmount.Value = $"拥有 {UIData.StrColorDkGreen}{Locks.Amount}{UIData.StrColorEnd} 件";
        // Adding 0 leaves the amount at 1 and just writes the amount and price texts.
        ChangeBuyAmount(0, false);
    }

    public void ChangeBuyAmount(int amount, bool isMax)
    {
        // With a MaxAmount of 99, 95 plus 10 gives 99 and 1 minus 1 stays 1. Locks already owned
        // are not counted here; UseButton checks that sum.
        chipAmount = isMax ? Locks.Data.MaxAmount : Math.Clamp(chipAmount + amount, 1, Locks.Data.MaxAmount);
        txtBuyAmount.Value = $"{chipAmount}";
        txtTotalPrice.Value = $"{Price:#,0}";
    }

    public void UseButton()
    {
        if (Client.Me.Gem.Amount < Price)
            UI.Interface.ShowNoGemTip("元宝不足，是否充值？");
        else if (Locks.Amount + chipAmount > Locks.Data.MaxAmount)
            NoticeTip.Warn("超出携带上限的天赋锁将丢失，是否继续？", DoBuyTalentLock);
        else
            DoBuyTalentLock();
    }

    public void DoBuyTalentLock() => HeroInfo.BuyTalentLock(chipAmount, success =>
    {
        // Success decides only the sound; the refresh and the closing follow either way.
        if (success)
            AudioController.Instance.PlayUISfx(AudioName.Audio_Store_Buy);
        if (TalentPage.instance && TalentPage.instance.Object.Active)
            TalentPage.instance.UpdateLockInfo();
        ArtifactBoard.instance?.UpdateLockInfo();
        UI.Dialog.CloseDialog(ThisInfo.Type);
    });
}
