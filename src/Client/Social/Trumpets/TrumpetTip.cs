namespace GameUI;

/// <summary>The banner that shows one play of a gold trumpet across the top of the screen.</summary>
public sealed class TrumpetTip : TipUI
{
    const float OffScreen = 1200;
    const int Counts = 9;
    const int CountsWithFollower = 4;

    public const string ITEM_NAME = "UI/Tip/TrumpetTip";
    public static BaseUIInfo ThisInfo = new(UIType.Tip_Trumpet, [ITEM_NAME]);

    public TweenPosition tweenPlay;
    public TrumpetLine line;

    TrumpetMsg? msg;
    float duration;

    public static void Show(TrumpetMsg msg) => UI.Tip.ShowUI<TrumpetTip>(ThisInfo, tip => tip.SetData(msg));
    public static void Close() => UI.Tip.CloseUI<TrumpetTip>(ThisInfo);

    public void SetData(TrumpetMsg msg)
    {
        this.msg = msg;
        duration = 0;
        Play();
    }

    public void Play()
    {
        if (msg == null)
            return;
        Slide(OffScreen, 0);
        Object.CallLater(this, nameof(GetDuration), 0, 1);
        line.Show(msg);
        Client.EventMgr.SendEvent(EventEnum.Chat_OnTrumpetMsg, new ChatMsg(msg));
    }

    /// <summary>Counts one second of the play.</summary>
    public void GetDuration()
    {
        if (++duration < (msg!.IsTake ? CountsWithFollower : Counts))
            return;
        Object.CancelCalls(this);
        StopPlayMsg(!msg.IsTake);
    }

    public void StopPlayMsg(bool hasInterval)
    {
        Slide(0, OffScreen);
        // A delayed call also comes when a change of scene has hidden the banner, so the queue never stalls.
        Object.CallLater(() =>
        {
            Close();
            msg?.StopPlayMsg(hasInterval);
        }, tweenPlay.Duration);
    }

    void Slide(float from, float to)
    {
        tweenPlay.From = new(from, 0, 0);
        tweenPlay.To = new(to, 0, 0);
        tweenPlay.Reset();
        tweenPlay.Play();
    }

    /// <summary>Called when the player signs out.</summary>
    public override void ResetData()
    {
        Object.CancelCalls();
        msg = null;
    }
}
