namespace GameUI;

/// <summary>A chapter on the trials' map, with its plays for today or the time until it opens.</summary>
public sealed class TrialsMapItem : Component
{
    public Image offImg;
    public Image lockImg;
    public Text txtName;
    public Text txtTime;
    public Color showColor = new(97 / 255f, 64 / 255f, 57 / 255f);

    readonly Color lockColor = Color.White;
    TrialChapter? info;

    /// <summary>Looks again every second, for the countdown and for the day change.</summary>
    protected override void OnEnabled() => CallLater(Fill, 1, 1);
    protected override void OnDisabled() => Object.CancelCalls(this);

    public void SetItemData(TrialChapter chapter)
    {
        info = chapter;
        txtName.Value = chapter.Name;
        Fill();
    }

    void Fill()
    {
        if (info == null)
            return;
        var isOpen = info.TodayCanEnter;
        txtName.Color = isOpen ? showColor : lockColor;
        lockImg.Object.Active = offImg.Object.Active = !isOpen;
        txtTime.Value = isOpen ? $"今日剩余{info.RemainPlayTimes}次" : OnOneLine(info.OpenDesc);
    }

    static string OnOneLine(string text) => text.Replace("<size=24>", "").Replace("</size>", "").Replace('\n', ' ');

    public void Refresh() => txtTime.Value = $"{info!.TodayPlayedTimes}/{info.PlayLimit}";

    public void Enter()
    {
        if (info == null)
            TextTip.Show("敬请期待");
        else if (!info.TodayCanEnter)
            TextTip.Show("活动未开启");
        else if (FightGate.Pass(FightStep.Trial))
            TrialsLevelBoard.Show(info);
    }
}
