namespace GameUI;

/// <summary>Shows a stage's chest, and the clouds that pass while the player climbs from one stage to another.</summary>
public sealed class ConquestBoxShow : ChestBox, IPointerClick
{
    public Place pos;
    /// <summary>They move the clouds together. The last to finish calls <see cref="OnChangeLevelDone"/>.</summary>
    public TweenAlpha tweAlpha;
    public TweenPosition twePos;
    public TweenScale tweScale;

    readonly Dictionary<string, ChestFigure> boxList = [];
    Action? onChangeLevel;
    int morePlay;
    bool isClimbing;

    /// <summary>The chest is opening or the clouds are passing.</summary>
    public bool IsBusy => IsOpening || onChangeLevel != null;

    public void OnPointerClick(PointerEvent e) => ConquestBoard.instance!.GetReward();

    public void SetBox(string name)
    {
        if (animator)
            animator.Object.Active = false;
        if (!boxList.TryGetValue(name, out animator))
            boxList[name] = animator = UI.LoadInstance(pos, name).Get<ChestFigure>()!;
        animator.Object.Active = true;
    }

    public void ShowBox(bool isActive) => pos.Object.Active = isActive;

    public void SetNew() => animator!.Play(ChestFigure.Pose.FallDown);

    /// <summary>Climbs through this many banks of cloud.</summary>
    public void PlayChangeLevel(Action onDone, int times) => Begin(onDone, times, climbs: true);

    public void PlayLastLevel(Action onDone) => PlayResetLevel(onDone, 1);

    /// <summary>Sinks through this many banks of cloud.</summary>
    public void PlayResetLevel(Action onDone, int times) => Begin(onDone, times, climbs: false);

    void Begin(Action onDone, int times, bool climbs)
    {
        onChangeLevel = onDone;
        morePlay = times - 1;
        isClimbing = climbs;
        ShowBox(false);
        ConquestBoard.instance!.ShowLevelInfo(false);
        PlayTweens();
    }

    void PlayTweens()
    {
        foreach (var tween in (ReadOnlySpan<Tween>)[tweAlpha, twePos, tweScale])
        {
            tween.Reset();
            tween.Play(isClimbing);
        }
    }

    public void OnChangeLevelDone()
    {
        if (morePlay-- > 0)
        {
            PlayTweens();
            return;
        }
        var action = onChangeLevel;
        onChangeLevel = null;
        action?.Invoke();
    }
}
