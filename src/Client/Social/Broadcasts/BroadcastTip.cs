namespace GameUI;

/// <summary>A banner through which queued texts scroll, several at a time. Its template is UI/Parts/BroadcastBanner.</summary>
public sealed class BroadcastTip : Component
{
    /// <summary>Texts wait here also while there is no banner.</summary>
    [PerAccount] static readonly Queue<string> msgList = [];

    public static BroadcastTip? ins { get; private set; }

    /// <summary>The idle rows.</summary>
    public List<BroadcastItem> HoldList = [];

    /// <summary>Stands half the row width away from the middle.</summary>
    public Place Pos;
    public TweenGroupAlpha tweAlpha;
    public TweenPosition twePos;

    readonly List<BroadcastItem> PlayingList = [];
    bool isFirst = true;
    Action? onFinish;

    public float RowWidth => MathF.Abs(2 * Pos.LocalPosition.X);

    public static void Show(string text)
    {
        msgList.Enqueue(text);
        if (!ins)
            return;
        if (ins.Object.Active)
            ins.ShowMsg();
        else
            ins.Object.Active = true;
    }

    protected override void OnCreated() => ins = this;
    protected override void OnEnabled() => ShowMsg();
    protected override void OnDisabled() => Reset();

    public void ShowMsg()
    {
        FadeIn();
        if (isFirst)
            foreach (var (index, item) in HoldList.Index())
                item.InitPos(index);
        isFirst = false;
        ShowNext();
    }

    /// <summary>Starts the next text behind the latest one, or fades out when all have passed.</summary>
    public void ShowNext()
    {
        if (PlayingList.Count > 0 && !PlayingList[0].IsPlaying)
        {
            HoldList.Add(PlayingList[0]);
            PlayingList.RemoveAt(0);
        }
        if (msgList.Count == 0 && PlayingList.Count == 0)
            FadeOut();
        if (msgList.Count == 0 || HoldList is not [var item, ..])
            return;

        var x = RowWidth;
        if (PlayingList is [.., var latest])
            x = Math.Max(x, latest.Place.LocalPosition.X + Math.Max(latest.width, RowWidth));
        item.InitPos(new Vector3(x, 0, 0));
        item.Show(msgList.Dequeue(), ShowNext);
        HoldList.RemoveAt(0);
        PlayingList.Add(item);
    }

    public void FadeIn() => Fade(true, null);
    public void FadeOut() => Fade(false, () => Object.Active = false);

    void Fade(bool forward, Action? then)
    {
        onFinish = then;
        tweAlpha.Play(forward);
        twePos.Play(forward);
    }

    public void OnFinish()
    {
        var finish = onFinish;
        onFinish = null;
        finish?.Invoke();
    }

    public void Reset()
    {
        PlayingList.ForEach(item => item.Stop());
        HoldList.AddRange(PlayingList);
        PlayingList.Clear();
        isFirst = true;
    }
}
