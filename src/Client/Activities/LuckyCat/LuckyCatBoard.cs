namespace GameUI;

/// <summary>The lucky cat, whose five digits roll and stop one by one on the gems won.</summary>
public sealed class LuckyCatBoard : ActivityPage<LuckyCatBoard>
{
    const float Idle = 1000;
    const float DrawSeconds = 5.3f;
    const float CloseAfter = 5.5f;
    const float AnnounceAfter = 6;

    public static BaseUIInfo ThisInfo = Register(UIType.Menu_LuckyCat, "UI/Dialog/Activity/LuckyCatBoard");

    /// <summary>Seconds since the digits began to roll; 1000 or more while they rest.</summary>
    public static float time = Idle;

    /// <summary>Shown for one second of a draw, from <see cref="EffActTime"/> on.</summary>
    public SceneObject EffPos;
    public float EffActTime;
    public Text txtActivityTime;
    public Text txtLeftTime;
    public Text txtNeedGem;
    public Text txtTotalGem;
    public Text txtCanGetGem;
    public Text txtVipTimes;

    /// <summary>The digits, the highest first.</summary>
    public List<CatDialogNumber> cats = [];
    public SimpleBroadcastTip broadcastTip;

    /// <summary>The digits of the last win.</summary>
    string[] num = ["0", "0", "0", "0", "0"];

    /// <summary>Seconds since the last draw on this screen.</summary>
    float effTime = Idle;
    bool isShielded;

    /// <summary>The digits roll until the server has answered, or they would stop on an earlier win and let the player draw again.</summary>
    bool isAsking;

    protected override bool IsDrawing => effTime < DrawSeconds;

    static LuckyCatActivity? Cat => Client.Mall.MallLuckyCat;

    public static void Show()
    {
        if (Cat is null)
            TextTip.Show("未获取到活动信息");
        else
            UI.Dialog.ShowUI<LuckyCatBoard>(ThisInfo);
    }

    protected override void OnCreated()
    {
        base.OnCreated();

        // The activity board closes without BtnClose, which would leave the clock of an earlier draw running.
        time = Idle;
        Client.EventMgr.Listen(this, InvokeGetGem, EventEnum.LuckyCat_GetGem);
    }

    protected override void OnEnabled()
    {
        // What was won while the player looked at another page is not on the digits. They must not stop on an earlier win instead.
        if (!isAsking)
            time = effTime = Idle;
        Client.Timer.Repeat(this, 1, RefreshTime);
        SetData();
    }

    protected override void OnDisabled() => LiftShield();

    protected override void OnFrame()
    {
        if (!isAsking || time + Time.Delta < cats[^1].stoptime)
        {
            time += Time.Delta;
            effTime += Time.Delta;
        }
        EffPos.Active = effTime > EffActTime && effTime < EffActTime + 1;
        for (var i = 0; i < cats.Count; i++)
            if (time > cats[i].stoptime)
                cats[i].txtNum.Value = time < Idle ? num[i] : "8";
    }

    public override void SetData()
    {
        UpdateInfo();
        Client.Activity.GetActivityByType(ActivityType.LuckyCat)?.Read();
    }

    public void UpdateInfo()
    {
        LiftShield();
        if (Cat is not { } cat)
            return;
        txtNeedGem.Value = $"{cat.NeedGem:#,0}";
        txtTotalGem.Value = CommonUtil.Grouped(Client.Me.Gem.Amount);
        txtCanGetGem.Value = $"本次最高可获得：<color=#FFFF91FF>{cat.CanGetGem:#,0}元宝</color>";
        txtActivityTime.Value = ActivityTexts.Period(cat.ActivityInfo);
        txtVipTimes.Value = $"当前VIP【{Client.Me.VIPLevel.Level}】，剩余次数：{Colored.DarkGreen($"{cat.LeftTimes}/{cat.VipTotalTimes}")}";
        RefreshTime();
    }

    void LiftShield()
    {
        if (isShielded)
            HelpShield.Close();
        isShielded = false;
        TopBoard.Hold(false);
    }

    public void RefreshTime() => txtLeftTime.Value = $"距活动结束还剩：{GetLeftTime()}";

    public string GetLeftTime() => Cat is { } cat ? ActivityTexts.TimeLeft(cat.ActivityInfo, "永久") : "已结束";

    /// <summary>The first place takes whatever does not fit into the others.</summary>
    public void SetGemNum(int gemCount) =>
        num = [$"{gemCount / 10000}", $"{gemCount / 1000 % 10}", $"{gemCount / 100 % 10}", $"{gemCount / 10 % 10}", $"{gemCount % 10}"];

    public void BtnLuckyCat()
    {
        switch (Cat?.GetBuyState())
        {
            case MallBuyState.NoCurrency:
                UI.Interface.ShowNoGemTip("元宝不足，是否充值？");
                break;
            case MallBuyState.NeedVipLevel:
                var level = Cat.NeedVip;
                NoticeTip.Tell($"当前活动次数已用完，提升至 VIP{Colored.DarkGreen(level)} 可获得更多活动次数！", "查看特权",
                    () => DiamondDialog.Show(isShowVIP: true, level));
                break;
            case MallBuyState.OutDate or null:
                TextTip.Show("当前所售物品不在可购买时间内");
                break;
            case MallBuyState.SoldOut:
                TextTip.Show("次数已用完，请下次再来");
                break;
            case MallBuyState.CanBuy when effTime > DrawSeconds:
                time = effTime = 0;
                isAsking = true;
                EffPos.Active = false;
                TopBoard.Hold(true);
                Cat.GetLuckyGem(OnDrawn);
                break;
        }
    }

    void OnDrawn(bool success, int won, int gems)
    {
        isAsking = false;
        if (!this || !Object.ActiveInTree)
            return;
        if (!success)
        {
            // The digits must not stop on an earlier win as if it had been won again.
            time = effTime = Idle;
            TopBoard.Hold(false);
            return;
        }
        isShielded = true;
        HelpShield.Show();
        SetGemNum(won);
        CallLater(() => AudioController.Instance.PlayUISfx(AudioName.Audio_Store_Buy), EffActTime);
        CallLater(UpdateInfo, DrawSeconds);
    }

    public void BtnClose()
    {
        if (effTime <= CloseAfter)
        {
            TextTip.Show("招财进宝中");
            return;
        }
        time = Idle;
        UI.Dialog.CloseUI();
    }

    public void BtnShowRule() => CommonRuleDialog.Show(Client.Mall.GetLuckyCatFunc()!);

    public void ShowRankBoard() => Cat?.GetLuckyCatRank((success, rows) =>
    {
        if (success)
            CommonRankingDialog.Show("招财猫排行榜", rows, ListItemName.CommonRankingItem);
    });

    /// <summary>A win is announced only after the winner's digits have stopped.</summary>
    void InvokeGetGem(EventEnum type, object[] args) => CallLater(() => OnGetGem((string)args[0], (int)args[1]), AnnounceAfter);

    void OnGetGem(string name, int count) => broadcastTip.AddMsg(
        $"侠士 {Colored.Red(PlayerText.Plain(name))} 获得了 {Colored.Green(count)} 元宝");
}
