/*
 * Runs the dialog of the money tree. The buttons send shakes through ModMoneyTree, whose
 * MoneyTree_Shake event leads to OnShake; this redraws the counts and starts ShowTips, which
 * replays the logs one at a time with floating tips and a rising total. ShakeCount links a request
 * to its events, so ShakeOne and MoneyTreeContinueDialog set it before they send. Init stops a
 * running replay and therefore has to come before a new one starts.
 */
using System.Collections;
using ZorvPlugin.Focus;

namespace GameUI;

public sealed class MoneyTreeDialog : DialogUI<MoneyTreeDialog>
{
    const float TipSeconds = .5f;
    const float PaidTipSeconds = .6f;

    public static BaseUIInfo ThisInfo = new(UIType.Dialog_MoneyTree, [UIItemName.DIALOG_BACKGROUND, "UI/Dialog/MoneyTree/MoneyTreeDialog"]);

    public Text txtAccumulatedGold;
    public Text txtCostGem;
    public Text txtGetGold;
    public Text txtShakeCount;
    public Text ShakeOneText;
    public Text ShakeMoreText;
    public CritTipItem widCrit;
    public GoldTipItem widGold;
    public Particles dropMoneyParticle;
    public TweenTurn tree;

    /// <summary>How many shakes the player last asked for, free and paid ones together.</summary>
    public int ShakeCount { get; set; } = 1;

    readonly List<CritTipItem> listCrit = [];
    readonly List<GoldTipItem> listGold = [];
    Routine? tips;

    static ModMoneyTree Module => Client.MoneyTree;

    public static void Show()
    {
        if (FuncLock.Pass(Module.GetFunc(), isSilent: true))
            UI.Dialog.ShowUI<MoneyTreeDialog>(ThisInfo);
    }

    protected override void OnEnabled()
    {
        Client.EventMgr.Listen(this, OnShake, EventEnum.MoneyTree_Shake);
        Client.EventMgr.Listen(this, OnGetMoney, EventEnum.MoneyTree_GetMoney);
        Client.EventMgr.Listen(this, OnReset, EventEnum.MoneyTree_Reset);
    }

    protected override void OnDisabled() => dropMoneyParticle.Object.Active = false;

    public override void SetData()
    {
        // Draws at once from what the module holds, then again when the query ends, whether or not
        // it succeeded.
        Init();
        Module.QueryMoneyTreeInfo(_ => Init(), owner: this);
    }

    public override void ResumeUI()
    {
        base.ResumeUI();
        Init();
    }

    public void Init()
    {
        StopRoutine(tips); // They would go on counting from an older total.
        ShowTotal(Module.Info.AccumulatedGold);
        ChangeShakeCount();
    }

    public void ChangeShakeCount()
    {
        // With a free shake left the button reads as free and its tag is empty; otherwise the tag
        // is "paid". Caption, tag and price change together, so call this after any change of the
        // counts.
        var isFree = Module.RemainFreeShakeCount >= 1;
        txtCostGem.Value = isFree ? "10" : $"{Module.CostGemOfShake:#,0}";
        ShakeOneText.Value = isFree ? "免费" : "使用一次";
        ShakeOneText.Object.GetAbove<Button>()!.Object.Tag = isFree ? "" : "paid";
        txtGetGold.Value = $"{Module.BaseCoinCount:#,0}";
        txtShakeCount.Value = $"{Module.RemainUseCount}/{Module.ShakeCountSum}";
    }

    public void ShakeOne()
    {
        // Set even before the checks below, since OnShake needs it to recognise the reply to a
        // single shake.
        ShakeCount = 1;
        if (Module.RemainFreeShakeCount >= 1)
            Module.ShakeMoneyTreeFree(1, OnFreeShake);
        else if (HasShakes() && CanAfford(1))
            Module.ShakeMoneyTreePay(1, CountUse);

        static void CountUse(bool success)
        {
            if (success)
                Client.EventMgr.SendEvent(EventEnum.Task_UseMoneyTree);
        }

        // The next press on the same button would cost gems, the other one asks first.
        void OnFreeShake(bool success)
        {
            CountUse(success);
            if (Module.RemainFreeShakeCount >= 1)
                return;
            Greetings.GuardPresses();
            // Focus moves only if it still rests on the button that holds ShakeOneText; a player
            // who has gone elsewhere is left there.
            if (FocusManager.Ins.CurrentFocusItem is var used && used && ShakeOneText.Place.IsBelow(used.Place))
                FocusManager.Ins.FocusDelayed(ShakeMoreText.Object.GetAbove<FocusItem>());
        }
    }

    static bool HasShakes()
    {
        if (Module.RemainShakeCount >= 1)
            return true;
        TextTip.Show("今日次数已用完");
        return false;
    }

    /// <summary>Offers a recharge when the gems don't pay for the shakes.</summary>
    internal static bool CanAfford(int shakes)
    {
        // The cost leaves out free shakes, so 3 shakes with 3 free ones left pass even with no
        // gems.
        if (Client.Me.Gem.Amount >= Module.CostGemByShakeCount(shakes))
            return true;
        UI.Interface.ShowNoGemTip("元宝不足，是否充值？");
        return false;
    }

    public void ShakeContinue()
    {
        if (HasShakes())
            MoneyTreeContinueDialog.Show();
    }

    public void ShowRuleDialog() => CommonRuleDialog.Show(Module.GetFunc()!);

    void OnGetMoney(EventEnum type, object[] args) => ShowTotal(Module.Info.AccumulatedGold);
    void OnReset(EventEnum type, object[] args) => Init();

    void OnShake(EventEnum type, object[] args)
    {
        // The size of this one request. If 5 shakes go out as 2 free and 3 paid, the free event (2
        // of 5) shows no tips and the paid one (3 of 5) shows all five.
        var count = (int)args[0];
        var isPaid = (MoneyTreeLogType)args[1] == MoneyTreeLogType.Pay;
        var info = Module.Info;

        // Free and paid shakes that were asked for together show their tips after the paid reply, which comes last.
        List<MoneyTreeLog> logs = count == ShakeCount ? [.. isPaid ? info.CurrentPayLogs : info.CurrentFreeLogs]
            : count < ShakeCount && isPaid ? [.. info.CurrentFreeLogs, .. info.CurrentPayLogs]
            : [];
        // Has to precede the assignment to tips, because it stops the old routine through that
        // field.
        Init();
        DropCoins();
        tips = StartRoutine(ShowTips(logs, isPaid && count == ShakeCount ? PaidTipSeconds : TipSeconds));
    }

    /// <summary>Counts up to the day's total, which already holds the gold of all these shakes.</summary>
    IEnumerator ShowTips(List<MoneyTreeLog> logs, float seconds)
    {
        // Works back to the total before these shakes. With 1,000 now and logs of 100 at rate 1
        // and 200 at rate 2, it starts from 500 and shows 600, then 1,000.
        var total = Module.Info.AccumulatedGold - logs.Sum(log => log.Gold * log.CritRate);
        foreach (var log in logs)
        {
            FreeTip(listGold, widGold).ShowGold(log.Gold);
            // A rate below 2 multiplies nothing, so it gets only the gold tip.
            if (log.CritRate >= 2)
                FreeTip(listCrit, widCrit).ShowGold(log.CritRate);
            DropCoins();
            total += log.Gold * log.CritRate;
            ShowTotal(total);
            yield return Wait.Seconds(seconds);
        }
    }

    /// <summary>
    /// Reuses a faded label, or else copies the template beside itself and adds the copy to the
    /// pool. The pool grows only to as many labels as are visible at once, and the template is not
    /// part of it.
    /// </summary>
    static T FreeTip<T>(List<T> pool, T template) where T : FloatingTipItem
    {
        if (pool.Find(tip => tip.IsFaded) is var faded && faded)
            return faded;
        pool.Add(UI.CopyInstance(template.Place.Parent!, template.Object).Get<T>()!);
        return pool[^1];
    }

    void DropCoins()
    {
        // OnDisabled switches the particles off, so they must be switched on before they play.
        dropMoneyParticle.Object.Active = true;
        dropMoneyParticle.Play();
        tree.Reset();
        tree.Play();
    }

    void ShowTotal(int gold) => txtAccumulatedGold.Value = $"{gold:#,0}";
}
