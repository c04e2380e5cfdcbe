/*
 * Shows the prizes and the price of the next spin, buys a spin and lets the light run to the slot
 * that comes back. Buy requests the spin, OnSpun stores the slot in index and starts
 * PlayLotteryAnimation, which takes its waits from Pauses, blinks the won slot, ends the spin and
 * then opens the reward dialog. The flag isLotterying spans that routine and decides whether
 * touches, closing and currency updates get through. SetData must have stored info first, because
 * the texts and the routine read it.
 */
using System.Collections;

namespace GameUI;

/// <summary>The turntable: a light runs around the prizes and stops on the one that the server has chosen.</summary>
public sealed class TurnTableBoard : ActivityPage<TurnTableBoard>
{
    const int Rounds = 5;
    const int FastRounds = 3;
    const float FastPause = .08f;
    const float BrakePerStep = .05f;
    const float RestBeforeBlink = .5f;
    const float BlinkPause = .2f;
    const float DecorationDegreesPerSecond = 5;

    static readonly Color priceColor = new(90 / 255f, 36 / 255f, 8 / 255f);

    public static BaseUIInfo ThisInfo = Register(UIType.Menu_TurnTable, "UI/Dialog/Activity/TurnTableBoard");

    public List<CommonItemIcon> awardsList = [];

    /// <summary>The slots' lights.</summary>
    public SceneObject[] toggles = [];
    public Image imgMyCurrency;
    public Image imgCostCurrency;
    public Text txtActivityTime;
    public Text txtDetail;
    public Text txtLeftTimes;
    public Text txtMyCurrencyAmount;
    public Text txtCostCurrencyAmount;
    public Text txtRMB;

    /// <summary>The price on the button itself, because the next spin may cost another currency.</summary>
    public ItemAmountTipItem spinPrice;

    /// <summary>Swallows all touches while the light runs.</summary>
    public SceneObject emptyClick;
    public Place transBtnImg;

    /// <summary>
    /// Null until SetData has first found a turntable; later calls that find none leave the old one
    /// here.
    /// </summary>
    TurntableActivityInfo? info;
    /// <summary>
    /// Null when the turntable has no prices, and then gold changes refresh nothing.
    /// </summary>
    ItemAmount? nowCurrency;

    /// <summary>The slot won by the last spin.</summary>
    int index;

    public bool isLotterying { get; private set; }

    protected override bool IsDrawing => isLotterying;

    /// <summary>
    /// While the turntable menu is already current, this requests nothing and only closes a dialog
    /// that is open.
    /// </summary>
    public static void Show()
    {
        if (UI.Dialog.CurrentMenu != UIType.Menu_TurnTable)
            Client.Turntable.GetTurntable(Open);
        else if (UI.Dialog.CurrentDialog != UIType.None)
            UI.Dialog.CloseUI();

        static void Open(bool success)
        {
            if (success && Client.Turntable.ActivityInfo != null)
                UI.Dialog.ShowUI<TurnTableBoard>(ThisInfo);
            else
                TextTip.Show("获取大转盘信息出错");
        }
    }

    protected override void OnEnabled()
    {
        Client.EventMgr.Listen(this, OnGoldChange, EventEnum.Player_GoldChange);
        SetData();
    }

    /// <summary>
    /// Real time keeps the decoration independent of the game's speed: at 5 degrees a second a full
    /// turn takes 72 seconds.
    /// </summary>
    protected override void OnFrame() => transBtnImg.Turn(new(0, 0, DecorationDegreesPerSecond * Time.RealDelta));

    protected override void OnDisabled()
    {
        TopBoard.Hold(false); // A payment may never be answered.
        // Without this, clicks would stay disabled in UI.Focus after the page has gone in the
        // middle of a spin.
        if (isLotterying)
            EndSpin();
    }

    public override void SetData()
    {
        if (Client.Turntable.ActivityInfo is not { } turntable)
        {
            // A turntable that has ended while the page was open stays on it until the player leaves.
            if (info is null)
                Log.Error("获取大转盘活动信息出错！");
            return;
        }
        // The running light has to stop before the data changes. A stopped routine never reaches
        // its own EndSpin, so that follows here.
        StopRoutine();
        EndSpin();
        info = turntable;
        UpdateInfo();
    }

    public void UpdateInfo()
    {
        Light(null);
        txtActivityTime.Value = ActivityTexts.Period(info!);
        txtDetail.Value = info!.Detail;
        SetGetItems(info.CanGetItems);
        SetNowCurrency(info.NowBuyInfo);
    }

    /// <summary>
    /// Icons beyond the prizes are hidden, and prizes beyond the icons are not shown: with 12 icons
    /// and 10 prizes the last two icons disappear.
    /// </summary>
    public void SetGetItems(List<RewardItemInfo> CanGetItems)
    {
        for (var i = 0; i < awardsList.Count; i++)
        {
            awardsList[i].Object.Active = i < CanGetItems.Count;
            if (i < CanGetItems.Count)
                awardsList[i].SetItemIconData(CanGetItems[i].Data, CanGetItems[i].Amount, "x");
        }
    }

    public void SetNowCurrency(ItemAmount? price)
    {
        // Stored even when null, so that OnGoldChange doesn't go on refreshing for an old price.
        nowCurrency = price;
        if (price is null)
            return;
        var isRMB = price.Data.ItemType == ItemType.RMB;
        imgMyCurrency.Sprite = imgCostCurrency.Sprite = AtlasManager.GetSprite(UIData.GetIconName(isRMB ? ItemType.Gem : price.Data.ItemType));
        imgCostCurrency.Object.Active = txtCostCurrencyAmount.Object.Active = !isRMB;
        txtCostCurrencyAmount.Value = $"x{CommonUtil.AmountText(price.Amount)}";
        txtRMB.Object.Active = isRMB;
        txtRMB.Value = Client.Config.GetValue($"Order_Price_{(int)Client.Config.ConvertPrice(price.Amount)}", Client.Config.GetPriceText(price.Amount));
        spinPrice.SetData(price, priceColor);
        spinPrice.imgIcon.Object.Active = !isRMB;
        // Written after SetData, so that the button ends up with the same money text as txtRMB.
        if (isRMB)
            spinPrice.txtAmount.Value = txtRMB.Value;
        RefreshNowInfo();
    }

    /// <summary>Shows the spins left and what the player holds of the currency; beside a price in real money, the gems.</summary>
    public void RefreshNowInfo()
    {
        var held = nowCurrency!.Data.ItemType == ItemType.RMB ? Client.Me.Gem.Data : nowCurrency.Data;
        txtMyCurrencyAmount.Value = $"{held.NowAmount:#,0}";
        ShowTimes();
    }

    void OnGoldChange(EventEnum type, object[] args)
    {
        // During a spin the amount held stays as it was; the routine refreshes it at the end
        // through SetNowCurrency.
        if (!isLotterying && nowCurrency != null)
            RefreshNowInfo();
    }

    void ShowTimes() => txtLeftTimes.Value = $"剩余次数：{info!.RemainBuyTimes}/{info.NowMaxBuyTimes}";

    public void Buy()
    {
        if (isLotterying || awardsList.Count == 0)
            return;
        switch (Client.Turntable.GetTurnState())
        {
            case TurntableBuyState.SoldOut:
                NoticeTip.Show(new("您的次数已用完，谢谢参与！", UI.Dialog.CloseUI) { ButtonCount = 1 });
                break;
            case TurntableBuyState.NoCurrency:
                StorePurchase.ShowShortage(Client.Turntable.ActivityInfo!.NowBuyInfo!.Data, "当前货币不足");
                break;
            case TurntableBuyState.OutDate:
                NoticeTip.Ask("不在活动时间内，欢迎继续关注！", UI.Dialog.CloseUI);
                break;
            case TurntableBuyState.NeedVipLevel:
                NoticeTip.Ask("您的次数已用完，提升VIP等级可以获得更多次数，是否提升？", () => DiamondDialog.Show(isShowVIP: true, 0));
                break;
            case TurntableBuyState.CanBuy:
                // Held from the request on, before isLotterying is set. A failed answer, EndSpin
                // or OnDisabled lets go again.
                TopBoard.Hold(true);
                Client.Turntable.TurnStart(OnSpun);
                break;
            case TurntableBuyState.None:
                TextTip.Show("未获取到活动信息");
                break;
        }
    }

    void OnSpun(bool success, int slot)
    {
        // The page may have been closed or destroyed while the request ran. Then no light runs,
        // but the hold still has to end.
        if (!success || !this || !Object.ActiveInTree)
        {
            TopBoard.Hold(false);
            return;
        }
        index = slot;

        // A prize that is not on the wheel is in the bag all the same, but the light has nowhere to stop.
        if (slot >= Math.Min(toggles.Length, info!.CanGetItems.Count))
        {
            SetData();
            return;
        }
        // The answer has already counted this spin, so the number left drops now, while the next
        // price waits for the light to stop.
        ShowTimes();
        StartRoutine(PlayLotteryAnimation(() => GetItemDialog.Show("获得奖励", [new RewardItemInfo(info.CanGetItems[slot])])));
    }

    /// <summary>The seconds that the light stays at each step. It slows down in the last two rounds.</summary>
    public static IEnumerable<float> Pauses(int slots, int won)
    {
        // Whole rounds plus the won slot make the last step land on it. With 10 slots and slot 3
        // won, last is 53, and 53 % 10 is 3. Steps 0 to 30 wait .08 seconds, steps 31 to 40 add
        // 1/53 each up to about .27, and steps 41 to 53 add .05 each up to about .92.
        var last = won + Rounds * slots;
        var pause = FastPause;
        for (var step = 0; step <= last; step++)
        {
            if (step > (FastRounds + 1) * slots)
                pause += BrakePerStep;
            else if (step > FastRounds * slots)
                pause += 1f / last;
            yield return pause;
        }
    }

    IEnumerator PlayLotteryAnimation(Action onDone)
    {
        isLotterying = true;
        SetEmptyClick();
        foreach (var (step, pause) in Pauses(toggles.Length, index).Index())
        {
            Light(step % toggles.Length);
            yield return Wait.RealSeconds(pause);
        }
        yield return Wait.RealSeconds(RestBeforeBlink);
        // The won slot is lit at first, so an even number of flips leaves it lit. Ten slots blink
        // for 2 seconds.
        for (var flip = 0; flip < toggles.Length; flip++)
        {
            toggles[index].Active = !toggles[index].Active;
            yield return Wait.RealSeconds(BlinkPause);
        }
        // Comes before onDone, because the reward dialog needs the clicks that the spin has
        // disabled.
        EndSpin();

        // A page inside the activity board is not resumed after the reward dialog, so the next price is shown now.
        SetNowCurrency(info!.NowBuyInfo);
        onDone();
    }

    /// <summary>
    /// Null equals no slot number, so it puts all lights out.
    /// </summary>
    void Light(int? slot)
    {
        for (var i = 0; i < toggles.Length; i++)
            toggles[i].Active = i == slot;
    }

    /// <summary>
    /// Also runs when no spin is under way, as SetData calls it on each load.
    /// </summary>
    void EndSpin()
    {
        isLotterying = false;
        TopBoard.Hold(false);
        SetEmptyClick();
    }

    /// <summary>
    /// Has to follow each change of isLotterying, or the touch blocker and UI.Focus keep the former
    /// state.
    /// </summary>
    public void SetEmptyClick()
    {
        emptyClick.Active = isLotterying;
        UI.Focus.SetClickEnable(!isLotterying);
    }

    public void CloseDialog()
    {
        if (isLotterying)
            TextTip.Show("大转盘正在转动中~请勿离开");
        else
            UI.Dialog.CloseUI();
    }

    public void ShowRuleDialog() => CommonRuleDialog.Show(Client.Turntable.GetFunc()!);
}
