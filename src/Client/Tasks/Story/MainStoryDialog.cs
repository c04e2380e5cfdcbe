using ZorvPlugin.Focus;

namespace GameUI;

/// <summary>The talk of a story task. A tap completes the line, the next one goes on; the last line of the other side stays, dimmed.</summary>
public sealed class MainStoryDialog : HelpUI, IPointerClick
{
    /// <summary>A tap that comes this soon after the last letter was still meant to complete the line.</summary>
    const double Reaction = .4;

    /// <summary>After so many seconds a line goes on by itself in a run of boss fights, because the player may have turned away.</summary>
    const double ReadingTime = 8;

    static readonly Vector3 CameraPos = new(0, 4, 18);

    public static BaseUIInfo ThisInfo = new(UIType.Help_MainStory, ["UI/Help/MainStoryDialog"]);

    static bool isPlayTween;

    /// <summary>What dims the screen; over a fight only its upper and lower end.</summary>
    public SceneObject veil, fightVeil;
    public StoryContent Left;
    public StoryContent Right;
    public SceneObject goTVLayout;
    public FocusItem goTVGoon;
    public SceneObject goTVOneKey;
    public SceneObject goOneKey;

    HelpParams? param;
    bool isDone;
    double revealedAt = double.NegativeInfinity;
    double shownAt;
    bool isFirstTalk;

    public static void Show(HelpParams param, bool isFirstTalk)
    {
        isPlayTween = UI.Help.CurrentHelp != UIType.Help_MainStory;
        UI.Help.ShowUI<MainStoryDialog>(ThisInfo, dialog => dialog.UpdateParam(param, isFirstTalk));
    }

    public override void ShowUI()
    {
        base.ShowUI();
        fightVeil.Active = GameUIInterface.IsInGameSight && UI.Dialog.CurrentDialog == UIType.None;
        veil.Active = !fightVeil.Active;
        NoticeTip.Close();
        ChatButtonTip.Close();
        if (MailListName.instance)
            MailListName.instance.Close();
        FocusManager.Ins.BackEnable = false;
        FocusManager.Ins.ClickEnable = true;
    }

    public override void HideUI()
    {
        base.HideUI();
        FocusManager.Ins.BackEnable = true;
    }

    public void UpdateParam(HelpParams param, bool isFirstTalk)
    {
        this.param = param;
        this.isFirstTalk = isFirstTalk;
        UpdateInfo();
    }

    public void UpdateInfo()
    {
        if (param == null)
            return;
        var canSkip = !Client.Script.IsScriptRunning;
        goTVLayout.Active = Client.Config.IsTVMode;
        goTVOneKey.Active = canSkip;
        goOneKey.Active = canSkip && !goTVLayout.Active;
        if (isFirstTalk)
            Open();

        isDone = false;
        shownAt = Time.RealNow;
        var (speaking, silent) = param.isLeft ? (Left, Right) : (Right, Left);
        speaking.TakeTurn(silent, OnDone);
        silent.ResetTweens();
        speaking.PlayTweens();
        speaking.ShowContent(param, isPlayTween, CameraPos);
        if (!string.IsNullOrEmpty(param.AudioName))
            AudioController.Instance.PlayGuideAudio(OperateAudioName(param.HeroID, param.AudioName));
    }

    /// <summary>Later lines leave the focus alone: they may come by themselves while the player is on his way to another control.</summary>
    void Open()
    {
        Left.Object.Active = Right.Object.Active = false;
        if (goTVLayout.Active && FocusManager.Ins.Interrupt(goTVGoon) is var left && left)
            left.HoldFirst();
    }

    public string OperateAudioName(int id, string name) => BaseStoryContent.IsFemaleLead(id) ? name.Replace("8001", "8002") : name;

    protected override void OnFrame()
    {
        if (!isDone || !Client.Campaign.IsVipAutoFightBoss || Time.RealNow - shownAt < ReadingTime)
            return;
        isDone = false;
        param?.Next?.Invoke();
    }

    public void OnPointerClick(PointerEvent e) => OnClick();

    public void OnClick()
    {
        if (!isDone)
            isDone = Left.FinishReveal() || Right.FinishReveal();
        else if (Time.RealNow - revealedAt >= Reaction)
            param?.Next?.Invoke();
    }

    public void OnDone()
    {
        isDone = true;
        revealedAt = Time.RealNow;
    }

    public void OneKeySkip() => param?.SkipDialog?.Invoke();
}
