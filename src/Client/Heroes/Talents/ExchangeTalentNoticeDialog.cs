/*
 * Shows the two talents of an exchange with its price, and carries it out on confirmation. Each
 * Show overload leads to a SetData that fills the icons, shows the cost and stores the matching
 * request in exchange, which ExchageButton runs. Artifacts pay in gems and heroes in powder. The
 * discarded talents must have been fetched before Show.
 */
namespace GameUI;

/// <summary>Confirms that a discarded talent takes the place of one in use.</summary>
public sealed class ExchangeTalentNoticeDialog : DialogUI
{
    public static BaseUIInfo ThisInfo =
        new(UIType.Dialog_ExchangeTalentNotice, [UIItemName.DIALOG_BACKGROUND, "UI/Dialog/Character/ExchangeTalentNoticeDialog"]);

    public ResetTalentNoticeItem discardedIcon;
    public ResetTalentNoticeItem usingIcon;
    public Image imgCost;
    public Text txtCost;
    public Text txtCostDescribe;

    /// <summary>
    /// Set by SetData before the button can be used. It captures the indexes and the cost shown,
    /// while the player's balance is read at the press.
    /// </summary>
    Action exchange;

    public static void Show(HeroInfo hero, int discardedIndex, int nowIndex) =>
        UI.Dialog.ShowUI<ExchangeTalentNoticeDialog>(ThisInfo, dialog => dialog.SetData(hero, discardedIndex, nowIndex));

    public static void Show(ArtifactInfo artifact, int discardedIndex, int nowIndex) =>
        UI.Dialog.ShowUI<ExchangeTalentNoticeDialog>(ThisInfo, dialog => dialog.SetData(artifact, discardedIndex, nowIndex));

    void SetData(ArtifactInfo artifact, int discardedIndex, int nowIndex)
    {
        var cost = artifact.Data.Grade.ExchangeCostGem;
        discardedIcon.Show(artifact.DiscardedTalents![discardedIndex].data!);
        usingIcon.Show(artifact.Skills[nowIndex]!);
        ShowCost(ItemType.Gem, cost);
        exchange = () =>
        {
            if (Client.Me.Gem.Amount < cost)
                UI.Interface.ShowNoGemTip("元宝不足，是否充值？");
            else
                artifact.ExchangeTalents(discardedIndex, nowIndex, success =>
                {
                    // The board is refreshed whatever the result; OnExchanged then closes the
                    // dialog on success only.
                    ArtifactBoard.instance?.UpdateInfo(artifact);
                    OnExchanged(success);
                });
        };
    }

    void SetData(HeroInfo hero, int discardedIndex, int nowIndex)
    {
        var cost = hero.GetExchangeNeedPowdr(discardedIndex, nowIndex);
        discardedIcon.Show(hero.DiscardedTalents![discardedIndex]);
        usingIcon.Show(hero.Talents[nowIndex]);
        ShowCost(ItemType.SoulStuff, cost);
        exchange = () =>
        {
            // A negative cost is a refund, so this test passes even with no powder.
            if (Client.Me.CommonSoulStuff.Amount >= cost)
                hero.ExchangeTalents(discardedIndex, nowIndex, OnExchanged);
            else
                TalentPage.OfferPowder();
        };
    }

    void ShowCost(ItemType currency, int cost)
    {
        // The sign is told in words and Abs drops it from the number: -1200 reads as a return of
        // 1,200, and 0 as a return of 0.
        txtCostDescribe.Value = cost < 1 ? "返还" : "消耗";
        imgCost.Sprite = AtlasManager.GetSprite(UIData.GetIconName(currency));
        txtCost.Value = $"{Math.Abs(cost):#,0}";
    }

    public void ExchageButton() => exchange();

    static void OnExchanged(bool success)
    {
        // After a failure the dialog stays open, so the player can try again.
        if (!success)
            return;
        TextTip.Show("置换成功");
        UI.Dialog.CloseDialog(ThisInfo.Type);
    }
}
