namespace GameUI;

/// <summary>
/// Shows the progress of the update. While the version is under review by the store, it only shows the waiting tip.
/// </summary>
public class UpdateUI : LoadUI
{
    const string InReview = "登录服务器中，请稍后...";

    public static BaseUIInfo ThisInfo = new(UIType.Load_Update, ["UI/Load/Update"]);

    public Text labTip;

    /// <summary>The parent object is the frame; hide the parent to hide both.</summary>
    public Slider bar;

    bool isInReview = true;

    public static void Show(string text, float value)
    {
        if (Client.Config.IsInReview)
            text = InReview;
        UI.Load.ShowUI<UpdateUI>(ThisInfo, ui => ui.SetData(text, value));
    }

    public void SetData(string text, float value)
    {
        labTip.Value = text;
        bar.Value = value;
        ShowBar(!Client.Config.IsInReview);
        if (Client.Config.IsInReview != isInReview)
            ChangeReviewState();
    }

    void ChangeReviewState()
    {
        isInReview = !isInReview;
        ShowWaiting(isInReview);
        ShowBar(!isInReview);
    }

    void ShowBar(bool visible) => bar.Place.Parent!.Object.Active = visible;

    protected override void OnEnabled()
    {
        if (isInReview)
            ShowWaiting(true);
    }

    protected override void OnDisabled()
    {
        if (isInReview && Client.Network)
            ShowWaiting(false);
    }

    static void ShowWaiting(bool visible)
    {
        if (visible)
            Client.Network.ShowWaiting();
        else
            Client.Network.CloseWaiting();
    }
}
