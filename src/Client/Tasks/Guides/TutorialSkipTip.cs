namespace GameUI;

/// <summary>The button that skips a scripted scene. It only raises an event; the script does the skipping.</summary>
public sealed class TutorialSkipTip : TipUI
{
    public static BaseUIInfo ThisInfo = new(UIType.Tip_TutorialSkip, ["UI/Tip/TutorialSkipTip"]);

    public static SkipTutotialType SkipType { get; private set; }

    public RectPlace button;

    public static void Show(SkipTutotialType type)
    {
        SkipType = type;
        UI.Tip.ShowUI<TutorialSkipTip>(ThisInfo);
    }

    public static void Close() => UI.Tip.CloseUI<TutorialSkipTip>(ThisInfo);

    /// <summary>The button changes sides when a guide points at something near it.</summary>
    protected override void OnFrame()
    {
        var guide = StoryGuideDialog.Ins;
        if (!guide || !guide.IsOver(button))
            return;
        var side = 1 - button.AnchorMin.X;
        button.AnchorMin = button.AnchorMin with { X = side };
        button.AnchorMax = button.AnchorMax with { X = side };
        button.Pivot = button.Pivot with { X = side };
        button.AnchoredPosition = button.AnchoredPosition with { X = -button.AnchoredPosition.X };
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
