/*
 * Turns a tap on a draw button into a request and a result dialog. OnPointerClick checks the
 * panel's altar and its lock, Draw picks the kind of draw that the altar allows now, and the
 * altar's callback leads to ShowResult. The result dialog gets a button that comes back through
 * DrawAgain to Draw, so a repeated draw is tested against the altar's state anew. If no draw is
 * possible, CannotBuy offers a way to get the currency.
 */
namespace GameUI;

/// <summary>A draw button of an altar's panel. It sends the draw and opens the result.</summary>
public sealed class AltarButton : Component, IPointerClick
{
    /// <summary>
    /// AltarItem changes this once the hundred-draw is open; the button in the single draw's place
    /// then sends a ten-draw.
    /// </summary>
    public AltarCallType type;

    AltarItem altarItem => Object.GetAbove<AltarItem>()!;

    public void OnPointerClick(PointerEvent e)
    {
        if (altarItem.info is not { } altar)
            Log.Info("altar info is null");
        else if (FuncLock.Pass(altar.GetFunc(), isSilent: true))
            Draw(altar, type);
    }

    static void Draw(AltarInfo altar, AltarCallType type)
    {
        switch (type)
        {
            // The free case must stand before the paid one: both can hold at once and the first
            // match wins, so the other order would charge for a free draw.
            case AltarCallType.Call1 when altar.CanFreeCall:
                // The wrapped reward is null when the draw fails; OnDrawn uses the list only on
                // success.
                altar.FreeCall((success, reward) => OnDrawn(success, [reward!], isFree: true));
                break;
            case AltarCallType.Call1 when altar.CanCall_1:
                altar.Call_1((success, reward) => OnDrawn(success, [reward!]));
                break;
            case AltarCallType.Call10 when altar.CanCall_10:
                altar.Call_10((success, rewards) => OnDrawn(success, rewards));
                break;
            case AltarCallType.Call100 when altar.CanCall_100:
                // Call_100 reads CanCall_100 again when the player confirms, so currency spent
                // while the question was open is noticed.
                NoticeTip.Warn($"是否花费 {CommonUtil.AmountText(altar.Data.Call_100.GetDiscountCost())} {altar.Data.Currency.Name}历练百次？", () => altar.Call_100((success, rewards) => OnDrawn(success, rewards)));
                break;
            default:
                CannotBuy(altar.Data.Currency);
                break;
        }

        void OnDrawn(bool success, List<RewardItemInfo>? rewards, bool isFree = false)
        {
            if (success)
                ShowResult(altar, type, rewards!, isFree);
        }
    }

    /// <summary>Who has just drawn for free may take the next draw for free too, and is asked before it costs something.</summary>
    static void DrawAgain(AltarInfo altar, AltarCallType type, bool wasFree)
    {
        if (wasFree && altar is { FreeCDTime: > 0 and var seconds, CanCall_1: true })
            NoticeTip.Warn(
                $"{CommonUtil.GetHoursAndMinutes(seconds)}后又能免费历练。\n是否现在就花费 {CommonUtil.AmountText(altar.Data.Call_1.GetDiscountCost())} {altar.Data.Currency.Name}？",
                () => Draw(altar, type));
        else
            Draw(altar, type);
    }

    static void ShowResult(AltarInfo altar, AltarCallType type, List<RewardItemInfo> rewards, bool isFree)
    {
        AltarBoard.ShowAltarItemList = rewards;
        AltarBoard.ShowAltarCallType = type;
        AltarBoard.ShowAltarInfo = altar;
        var (label, call) = type switch
        {
            AltarCallType.Call1 => ("再历练一次", altar.Data.Call_1),
            AltarCallType.Call10 => ("再历练十次", altar.Data.Call_10),
            _ => ("再历练百次", altar.Data.Call_100),
        };
        // The button shows the price after the discount: a Discount of 8 on a cost of 1000 gives
        // 1000 * 8 / 10 = 800.
        CallItemDialog.Show(rewards, null, new(label, new(altar.Data.Currency, call.GetDiscountCost()), () => DrawAgain(altar, type, isFree)));
        Client.EventMgr.SendEvent(EventEnum.Task_AltarCall);
    }

    static void CannotBuy(ItemData currency)
    {
        switch (currency.ItemType)
        {
            case ItemType.RewardGold:
                UI.Interface.ShowNoGoldTip("金币不足，是否使用万宝窟？");
                break;
            case ItemType.Gem:
                UI.Interface.ShowNoGemTip("元宝不足，是否充值？");
                break;
            default:
                var shop = new ItemGetWayShop(currency, ShopType.Normal);
                NoticeTip.Ask($"您的{currency.Name}数目不足无法开光\n是否前往{shop.GetName()}", shop.BtnClick);
                break;
        }
    }
}
