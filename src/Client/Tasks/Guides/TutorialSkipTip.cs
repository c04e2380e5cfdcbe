namespace GameUI;

/// <summary>The button that skips a scripted scene. It only raises an event; the script does the skipping.</summary>
public sealed class TutorialSkipTip : TipUI
{
    const int MostSteps = 12;

    public static BaseUIInfo ThisInfo = new(UIType.Tip_TutorialSkip, ["UI/Tip/TutorialSkipTip"]);

    public static SkipTutotialType SkipType { get; private set; }

    public RectPlace button;

    /// <summary>Where it stands among menus, and where it is now until a guide sends it away.</summary>
    Vector2 amongMenus, home;
    bool isAway;

    public static void Show(SkipTutotialType type)
    {
        SkipType = type;
        UI.Tip.ShowUI<TutorialSkipTip>(ThisInfo);
    }

    public static void Close() => UI.Tip.CloseUI<TutorialSkipTip>(ThisInfo);

    protected override void OnCreated() => amongMenus = button.AnchoredPosition;

    protected override void OnEnabled()
    {
        const float margin = 30; // A scene has no menus in its corner.
        button.AnchoredPosition = home = App.Television || SkipType == SkipTutotialType.SkipTurial ? amongMenus : new(-margin, -margin);
    }

    /// <summary>
    /// The button makes room when a guide points at something near it: to the left, or on television, where names stand there, downwards.
    /// When that is as wide as the screen, the button goes past it towards the middle. Below a line at the top or beside fighters it covers nothing that is needed.
    /// </summary>
    protected override void OnFrame()
    {
        const float gap = 14;
        var guide = StoryGuideDialog.Ins;
        if (guide && guide.talk.SkipCorner is { } corner)
        {
            button.Position += corner - button.ToWorld(new(button.Area.Right, button.Area.Top + gap));
            return;
        }
        if (!guide || !guide.IsOver(button))
            return;
        ChangeSides();
        var step = new Vector2(0, button.AnchorMin.Y > .5f ? -button.Height : button.Height);
        for (var steps = 0; steps < MostSteps && guide.IsOver(button); steps++)
            button.AnchoredPosition += step;
    }

    protected override void OnDisabled()
    {
        if (isAway)
            ChangeSides();
        button.AnchoredPosition = home;
    }

    /// <summary>Puts the button into the other corner, however far it had gone from this one.</summary>
    void ChangeSides()
    {
        isAway = !isAway;
        var (corner, at) = (button.AnchorMin, home);
        var turn = isAway ? -1 : 1;
        if (App.Television)
            (corner.Y, at.Y) = (1 - corner.Y, turn * at.Y);
        else
            (corner.X, at.X) = (1 - corner.X, turn * at.X);
        button.AnchorMin = button.AnchorMax = button.Pivot = corner;
        button.AnchoredPosition = at; // The pivot has changed it.
    }

    public void SkipTutorial()
    {
        EventEnum? skip = SkipType switch
        {
            SkipTutotialType.TutorialLevel => EventEnum.TutorialLevel_END,
            SkipTutotialType.CG => EventEnum.CG_END,
            SkipTutotialType.SkipCameraShow => EventEnum.CG_SkipCameraShow,
            SkipTutotialType.SkipTurial => EventEnum.CG_SkipTutorial,
            _ => null,
        };
        if (skip is { } type)
            Client.EventMgr.SendEvent(type);
        Close();
    }
}
