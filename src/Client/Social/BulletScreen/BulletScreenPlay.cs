using System.Collections;
using ZorvPlugin.Focus;

namespace GameUI;

/// <summary>
/// Lays comments over a boss fight and lets the player write one. A campaign view replays what players wrote on the same stage,
/// a world-boss view shows comments as they arrive. Its template is UI/Parts/BulletScreen.
/// </summary>
public sealed class BulletScreenPlay : Component
{
    const int sendInterval = 5;

    /// <summary>Canned comments fill a replay up to this number.</summary>
    const int minMsgCount = 16;
    const float ClockStep = .1f;

    /// <summary>A comment that no lane can take within this time is left out.</summary>
    const float LongestWait = 2;

    public BulletMsgType Type;
    public TextInput inputField;

    /// <summary>Shows a canned comment, which is sent when the player types nothing.</summary>
    public Text txtHint;
    public Text txtIsActive;
    public Image imgBk;

    /// <summary>Folds the input panel.</summary>
    public TopRightItemEffect itemEffect;

    /// <summary>Lets the back key fold the panel before it leaves the fight.</summary>
    public FocusCancelItem closesPanel;
    public BulletMsgItem bulletMsgItem;
    public RectPlace msgParent;

    /// <summary>When each lane can take the next comment.</summary>
    readonly double[] freeAt = new double[2];

    readonly List<BulletMsgItem> playEndItems = [];
    readonly List<BulletMsgItem> playingItems = [];
    Routine? replay;
    int level;
    long lastSendTimeStamp;
    string lastSendContent = "";
    TopRightButtonEffect openCloseState;

    static ModBulletScreen Module => Client.BulletScreen;
    static int IdleStage => Client.Campaign.GetNowHookCampaign()!.Data.MapID;

    protected override void OnCreated()
    {
        if (Type == BulletMsgType.WorldBoss)
            Client.EventMgr.Listen(this, OnWorldBossMsg, EventEnum.Chat_OnWorldBossBulletMsg);
    }

    protected override void OnEnabled()
    {
        var func = Type == BulletMsgType.Campaign ? Module.GetFunc() : Client.WorldBoss.GetFunc();
        if (!func.Unlocked)
        {
            Object.Active = false;
            return;
        }
        ShowSwitch();
        FoldPanel(TopRightButtonEffect.InitClose);
    }

    void ShowSwitch()
    {
        imgBk.Sprite = AtlasManager.GetSpriteByDefalutAtlas(Module.IsActive ? "Icon_UI_Talk" : "Icon_UI_NoTalk");
        txtIsActive.Value = Module.IsActive ? "关闭" : "开启";
    }

    void FoldPanel(TopRightButtonEffect state)
    {
        if (state == TopRightButtonEffect.Close && openCloseState == TopRightButtonEffect.InitClose)
            return; // It was never opened.
        openCloseState = state;
        var isOpen = closesPanel.Active = state == TopRightButtonEffect.Open;
        // The panel starts switched off, so that neither taps nor the remote control reach it before it is opened.
        itemEffect.Object.Active = state != TopRightButtonEffect.InitClose;
        if (itemEffect.Object.Active)
            itemEffect.SetNowType(state);
        if (state != TopRightButtonEffect.Close)
            txtHint.Value = Module.GetRandomMsg;
        foreach (var item in itemEffect.Object.GetAllBelow<FocusItem>(hidden: true))
            item.Active = isOpen;
    }

    /// <summary>Opens or closes the input panel. The player can type at once.</summary>
    public void BtnOpenClose()
    {
        FoldPanel(openCloseState == TopRightButtonEffect.Open ? TopRightButtonEffect.Close : TopRightButtonEffect.Open);
        if (openCloseState != TopRightButtonEffect.Open)
            return;
        if (App.Television)
            FocusManager.Ins.FocusDelayed(inputField.Object.Get<FocusItem>());
        else
            inputField.Edit();
    }

    /// <summary>Switches the comments on or off.</summary>
    public void BtnCloseBulletMsg()
    {
        Module.IsActive = !Module.IsActive;
        ShowSwitch();
        FoldPanel(Module.IsActive ? TopRightButtonEffect.Open : TopRightButtonEffect.Close);
        msgParent.Object.Active = Module.IsActive;
        if (!Module.IsActive)
            playingItems.ToList().ForEach(Recycle);
        else if (Type == BulletMsgType.Campaign)
            OnFightBoss(true);
    }

    /// <summary>Starts the replay of the idle stage's comments.</summary>
    /// <param name="isFromClose">The fight is already under way: comments whose moment has passed are left out.</param>
    public void OnFightBoss(bool isFromClose)
    {
        if (!Module.GetFunc().Unlocked || !Module.IsActive)
            return;
        msgParent.Object.Active = true;
        level = IdleStage;
        Module.GetMsg(level, (success, comments) =>
        {
            if (!success || !this || !Object.ActiveInTree)
                return;
            comments.AddRange(GetFakeBulletMsgs(minMsgCount - comments.Count));
            var clock = isFromClose ? Module.FightSeconds : 0;
            StopRoutine(replay);
            replay = StartRoutine(Replay([.. comments.Where(msg => msg.StartTime >= clock).OrderBy(msg => msg.StartTime)], clock));
        });
    }

    public List<BulletScreenMsg> GetFakeBulletMsgs(int count) =>
    [
        .. Enumerable.Range(0, Math.Max(0, count)).Select(_ =>
            new BulletScreenMsg(Client.Me.PlayerID, level, Module.GetRandomMsg, RandomStream.Looks.Range(2, 40), 0, BulletMsgType.Campaign)),
    ];

    IEnumerator Replay(List<BulletScreenMsg> Msgs, double clock)
    {
        foreach (var msg in Msgs)
        {
            for (; clock < msg.StartTime; clock += ClockStep)
                yield return Wait.Seconds(ClockStep);
            if (!Module.IsActive)
                yield break;
            Launch(msg, isMe: false);
        }
    }

    public void OnWorldBossMsg(EventEnum e, object[] args)
    {
        if (Module.IsActive)
            Launch((BulletScreenMsg)args[0], isMe: false);
    }

    void Launch(BulletScreenMsg msg, bool isMe)
    {
        var lane = freeAt[1] < freeAt[0] ? 1 : 0;
        var wait = Math.Max(0, (float)(freeAt[lane] - Time.Now));
        if (!isMe && (wait > LongestWait || playingItems.Exists(item => item.Content == msg.Content)))
            return;
        var item = playEndItems.Count > 0 ? playEndItems[0] : UI.CopyInstance(msgParent, bulletMsgItem.Object).Get<BulletMsgItem>()!;
        playEndItems.Remove(item);
        playingItems.Add(item);
        item.Object.Active = true;
        item.SetData(msg, Recycle, isMe, lane, wait);
        freeAt[lane] = Time.Now + wait + BulletMsgItem.StayTime;
    }

    void Recycle(BulletMsgItem item)
    {
        item.Object.Active = false;
        playingItems.Remove(item);
        playEndItems.Add(item);
    }

    public void SendBulletMsg()
    {
        if (!Module.IsActive)
        {
            TextTip.Show("请开启弹幕后在发送弹幕！");
            return;
        }
        var text = inputField.Value == "" ? txtHint.Value : inputField.Value;
        if (text == "")
            return;
        text = Client.Words.Filter(PlayerText.WithoutBreaks(text), out _);
        var wait = sendInterval - Math.Abs(lastSendTimeStamp - Client.System.NowTimeStamp);
        if (!Client.Login.Info.CanSpeak)
            TextTip.Show("您已被禁言！");
        else if (wait > 0)
            TextTip.Show($"请过{wait}秒后再发送弹幕!");
        else if (text == lastSendContent)
            TextTip.Show("请勿连续发送相同内容！");
        else
            Send(new(Client.Me, IdleStage, text, Type));
    }

    void Send(BulletScreenMsg msg)
    {
        if (Type == BulletMsgType.Campaign)
            Module.SendBulletScreen(msg, OnSent);
        else
            Module.SendWorldBossBulletScreen(msg, OnSent);

        void OnSent(bool success)
        {
            if (!success || !this)
                return;
            lastSendTimeStamp = Client.System.NowTimeStamp;
            lastSendContent = msg.Content;
            inputField.Value = "";
            BtnOpenClose();
            if (Module.IsActive)
                Launch(msg, isMe: Type == BulletMsgType.Campaign);
        }
    }
}
