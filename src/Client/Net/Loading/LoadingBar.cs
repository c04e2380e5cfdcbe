namespace GameUI;

/// <summary>
/// Covers the game while it loads. A caller that knows the progress calls Show repeatedly; otherwise the bar fills by itself and
/// waits near its end until <see cref="IsLoaded"/>.
/// </summary>
public class LoadingBar : LoadUI
{
    const string InReview = "正在进入游戏中...";
    const float Start = .1f, Full = 1.91f, Waiting = 1.5f;

    /// <summary>Seconds for which a short load stays unseen. Nearly all are over by then, and the picture would only flash.</summary>
    const float Unseen = 2.5f;

    public static BaseUIInfo ThisInfo = new(UIType.Load_LoadingBar, [UIItemName.LOAD_BG, "UI/Load/LoadingBar"]);

    static LoadingBar? shown;

    /// <summary>How long the bar takes to fill decides when a fight begins. It takes as long whatever was shown before.</summary>
    static readonly RandomStream pace = new(1);

    public Text txtLoading;

    /// <summary>A speech bubble that shows while the label holds the progress.</summary>
    public SceneObject goTalk;
    public Text txtPercent;

    /// <summary>The parent object is the frame; hide the parent to hide both.</summary>
    public Slider sliLoading;

    /// <summary>Seconds for a full unit once all is loaded.</summary>
    public float quickTime = .2f;

    double unseenUntil;
    float iProgress;
    int percent = -1;
    bool isFake;
    Action? next;

    /// <summary>Set by the loaded scene when it is ready.</summary>
    public static bool IsLoaded { get; set; }
    public static bool IsShowing => shown && shown.Object.ActiveInTree;

    /// <summary>Whether a short load leaves the screen as it is. <see cref="FieldCurtain"/> hides the battlefield meanwhile.</summary>
    public static bool IsUnseen => IsShowing && Time.RealNow < shown!.unseenUntil;

    /// <summary>Fills by itself; <paramref name="next"/> runs when all is loaded and the bar is gone.</summary>
    /// <param name="isShort">Only keeps presses off unless the load takes longer than expected.</param>
    public static void Show(string updateText, Action? next, bool isShort = false)
    {
        var staysUnseen = isShort && !IsShowing;
        pace.Seed(1);
        Show(updateText, pace.Range(Start, .4f), true, next);
        IsLoaded = false;
        if (!staysUnseen)
            return;
        shown!.unseenUntil = Time.RealNow + Unseen;
        shown.Fade();
    }

    /// <param name="isFake">Whether the bar fills by itself.</param>
    public static void Show(string updateText, float value, bool isFake, Action? next)
    {
        if (Client.Config.IsInReview)
            updateText = InReview;
        UI.Load.ShowUI<LoadingBar>(ThisInfo, bar => bar.SetData(updateText, value, isFake, next));
    }

    public void SetData(string updateText, float value, bool isFake, Action? next)
    {
        var inReview = Client.Config.IsInReview;
        txtLoading.Value = updateText;
        goTalk.Active = !isFake;
        (iProgress, this.isFake, this.next) = (value, isFake, next);
        (sliLoading.Min, sliLoading.Max) = isFake ? (Start, Full) : (0, 1);
        ShowProgress();
        sliLoading.Place.Parent!.Object.Active = !inReview;
        txtPercent.Object.Active = isFake && !inReview;
        if (inReview)
            WaitingTip.Show("载入中...");
    }

    protected override void OnEnabled()
    {
        shown = this;
        unseenUntil = 0;
        Fade();
        Time.Scale = 1;
    }

    void Fade()
    {
        var alpha = IsUnseen ? 0 : 1;
        Object.GetOrAdd<Group>().Alpha = alpha;
        if (UI.Load.GetBaseItem(UIItemName.LOAD_BG) is { } picture)
            picture.Object.GetOrAdd<Group>().Alpha = alpha;
    }

    public override void HideItem(Action? onDone = null)
    {
        base.HideItem(onDone);
        if (Client.Config.IsInReview)
            WaitingTip.Close();
    }

    protected override void OnFrame()
    {
        if (!isFake)
            return;
        ShowProgress();
        if (!IsLoaded)
        {
            Fade();
            iProgress += Speed(iProgress) * Time.RealDelta;
        }
        else if (iProgress < Full)
            iProgress += Time.RealDelta / quickTime;
        else if (!UIInfo.IsFirstStart && BackGroundMovement.instance is { } city && !city.IsTweenPlayed)
            city.TweenStartPlay(LoadFinish);
        else
            LoadFinish();
    }

    /// <summary>Returns a simulated speed that is fast with two pauses and stops at <see cref="Waiting"/>.</summary>
    static float Speed(float progress) => progress switch
    {
        < .4f => pace.Range(.2f, 1),
        < .41f => pace.Range(.02f, .1f),
        < .6f => pace.Range(1, 1.4f),
        < .61f => pace.Range(.02f, .1f),
        < 1 => pace.Range(.8f, 1.2f),
        < Waiting => pace.Range(1, 2f),
        _ => 0,
    };

    void ShowProgress()
    {
        sliLoading.Value = iProgress;
        var now = (int)(sliLoading.Fraction * 100);
        if (now == percent)
            return;
        percent = now;
        txtPercent.Value = $"{now}%";
    }

    public void LoadFinish()
    {
        UI.Load.CloseUI();
        UI.Load.ClearUI();
        next?.Invoke();
        Client.Game.OnLoadFinish();
    }
}
