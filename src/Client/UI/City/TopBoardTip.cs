/*
 * Shows gains of gold and experience as floating "+n" labels over the top bar and has the idle
 * time recorded on a timer. The restore events that OnCreated listens to lead through
 * UpdateAddGold or UpdateAddExp into Float, which fills the label and restarts its tweens.
 * Separately, OnFrame counts updateTime up to updateInterval, calls RecordIdleTime and begins
 * again from 0.
 */
using ZorvPlugin.Focus;

namespace GameUI;

/// <summary>Floats idle gains of gold and experience over the top bar, and records the idle time regularly.</summary>
public sealed class TopBoardTip : TipUI
{
    public static BaseUIInfo ThisInfo = new(UIType.Tip_TopBoard, ["UI/Tip/TopBoardTip"]);

    public Text labAddExp;
    public Text labAddGold;
    public TweenScale scaAddExp;
    public TweenScale scaAddGold;
    public TweenPosition posAddExp;
    public TweenPosition posAddGold;
    public TweenGroupAlpha alpAddExp;
    public TweenGroupAlpha alpAddGold;

    /// <summary>The seconds between two records of the idle time, and the seconds since the last one.</summary>
    float updateInterval = 10, updateTime;

    public static void Show() => UI.Tip.ShowUI<TopBoardTip>(ThisInfo);
    public static void Close() => UI.Tip.CloseUI<TopBoardTip>(ThisInfo);

    protected override void OnCreated()
    {
        Client.EventMgr.Listen(this, OnGoldRestore, EventEnum.Player_GoldRestore);
        Client.EventMgr.Listen(this, OnExpRestore, EventEnum.Player_ExpRestore);
        updateInterval = Client.System.GetMiscValue<int>("Campaign.GetExpGoldIntervalTime");
        // Time since HookRestoreStart counts towards the first interval: with an interval of 10
        // and a start 4 seconds ago, the first record comes after about 6 seconds.
        updateTime = Client.System.NowTimeStamp - Client.Me.HookRestoreStart;
    }

    protected override void OnFrame()
    {
        if (updateTime < updateInterval)
        {
            updateTime += Time.Delta;
            return;
        }
        updateTime = 0;
        UIEventManager.RecordIdleTime();
    }

    protected override void OnPaused(bool paused)
    {
        // Resuming begins a full interval, so seconds counted before the pause are dropped.
        if (!paused)
            updateTime = 0;
    }

    void OnGoldRestore(EventEnum type, params object[] args) => UpdateAddGold(Client.Me.Gold.RestoreValue);
    void OnExpRestore(EventEnum type, params object[] args) => UpdateAddExp(Client.Me.Level.RestoreValue);

    public void UpdateAddGold(int gain) => Float(gain, labAddGold, scaAddGold, posAddGold, alpAddGold);
    public void UpdateAddExp(int gain) => Float(gain, labAddExp, scaAddExp, posAddExp, alpAddExp);

    static void Float(int gain, Text label, params ReadOnlySpan<Tween> tweens)
    {
        var bar = TopBoard.instance;
        // A gain that arrives while the bar is missing, hidden or covered is dropped, not queued.
        // Gold gains are tested against the experience slider too.
        if (gain < 1 || !bar || !bar.Object.ActiveInTree || QuietPage.IsQuiet || FocusManager.IsCovered(bar.sldExp.Object))
            return;
        label.Object.Active = true;
        label.Value = $"+{gain}";
        foreach (var tween in tweens)
        {
            tween.Reset();
            tween.Play();
        }
    }
}
