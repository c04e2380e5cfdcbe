namespace GameUI;

/// <summary>The form in which the player writes a trumpet and chooses its kind and how often it plays.</summary>
public sealed class TrumpetSetting : Component
{
    public CommonItemIcon goldIcon;
    public CommonItemIcon silveryIcon;
    public TextInput inputContent;
    public TextInput inputSendTimes;

    int sendTimes;
    TrumpetMsgType msgType;

    protected override void OnCreated()
    {
        Client.EventMgr.Listen(this, OnStockChange, EventEnum.Trumpet_Buy, EventEnum.Trumpet_Send);
        Init();
    }

    protected override void OnEnabled() => RefreshItems();

    void OnStockChange(EventEnum type, object[] args) => RefreshItems();

    public void Init()
    {
        msgType = TrumpetMsgType.Gold_Trumepet;
        SetSendTimes(1);
    }

    public void RefreshItems()
    {
        var gold = TrumpetManager.ItemOf(TrumpetMsgType.Gold_Trumepet);
        var silver = TrumpetManager.ItemOf(TrumpetMsgType.Silvery_Trumepet);
        goldIcon.SetItemIconData(gold, gold.NowAmount, "");
        silveryIcon.SetItemIconData(silver, silver.NowAmount, "");
    }

    public void OnChooseTrumpet(int type) => msgType = (TrumpetMsgType)type;

    /// <summary>Chooses a kind as a tap on its trumpet does.</summary>
    internal void Choose(TrumpetMsgType type) =>
        (type == TrumpetMsgType.Gold_Trumepet ? goldIcon : silveryIcon).Object.GetAbove<Toggle>(hidden: true)!.On = true;

    public void OnBuyClick() => BuyTrumpetDialog.Show(1, msgType);

    public void BtnChangeSendTimes(int step) => SetSendTimes(Math.Clamp(sendTimes + step, 0, TrumpetManager.MostPlays));
    public void BtnMaxNum() => SetSendTimes(TrumpetManager.MostPlays);

    public void InputChangeSendTimes() =>
        SetSendTimes(int.TryParse(inputSendTimes.Value, out var typed) ? Math.Clamp(typed, 1, TrumpetManager.MostPlays) : sendTimes);

    void SetSendTimes(int times)
    {
        sendTimes = times;
        inputSendTimes.Value = $"{times}";
    }

    /// <param name="onDone">Gets whether the trumpet may be sent, its kind, its text and the number of plays.</param>
    public void OnSendClick(Action<bool, TrumpetMsgType, string, int>? onDone)
    {
        var isValid = Check();
        onDone?.Invoke(isValid, msgType, inputContent.Value, sendTimes);
    }

    /// <summary>Tells the player what is wrong, when the answer is no.</summary>
    bool Check()
    {
        if (sendTimes < 1)
        {
            TextTip.Show("请选择发送次数");
            return false;
        }
        if (sendTimes - TrumpetManager.ItemOf(msgType).NowAmount is > 0 and var missing)
        {
            TextTip.Show("喇叭数量不足，先去前往购买吧！");
            BuyTrumpetDialog.Show(missing, msgType);
            return false;
        }
        inputContent.Value = inputContent.Value.RemoveSpaceInString();
        Client.Words.Filter(inputContent.Value, out var isSensitive);
        if (inputContent.Value == "")
            TextTip.Show("喇叭内容不能为空");
        else if (isSensitive)
            TextTip.Show("您输入的文字中包含敏感字符，请检查");
        else
            return true;
        return false;
    }
}
