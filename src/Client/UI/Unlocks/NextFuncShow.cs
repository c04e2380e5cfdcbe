/*
 * Shows the icon of one function at a time. SetData chooses the function and starts the tween;
 * when that ends, OnDone swaps the sprite, prepares the next choice and plays the tween backwards.
 * A repeating call, started on enabling, and two events set this off. For Had, index decides the
 * choice, otherwise playType does.
 */
namespace GameUI;

/// <summary>A small preview on the main screen of what opens next, or of something that is open already.</summary>
public sealed class NextFuncShow : Component
{
    const float Interval = 5;

    public Image imgIcon;
    public SceneObject effect;

    /// <summary>Fades the icon out, and the next one in.</summary>
    public TweenAlpha tween;
    public FuncShowType ShowType;
    public TaskGoToButton? taskGoToButton;

    SystemFunc? func;
    EventEnum playType = EventEnum.Task_CompleteMainTask;
    bool isTweenPlay;
    int index;

    protected override void OnEnabled()
    {
        PickIndex();
        Client.EventMgr.Listen(this, OnChange, EventEnum.Task_CompleteMainTask, EventEnum.Player_LevelUp);
        tween.Finished.Add(OnDone);
        Object.CallLater(this, nameof(SetData), 0, Interval);
    }

    protected override void OnDisabled()
    {
        tween.Finished.Remove(OnDone);
        Object.CancelCalls(this);
    }

    void PickIndex() => index = RandomStream.Looks.Range(0, Client.FuncMgr.GetAllUnlockFuncs().Count);

    public void OnChange(EventEnum eventEnum, params object[] args)
    {
        playType = eventEnum;
        SetData();
    }

    public void SetData()
    {
        // playType says which kind of unlock is asked for first, and the other kind fills in when
        // there is none. For Had, an index beyond the list yields null.
        func = ShowType == FuncShowType.Had ? Client.FuncMgr.GetAllUnlockFuncs().ElementAtOrDefault(index)
            : playType == EventEnum.Task_CompleteMainTask ? Client.FuncMgr.GetNextMainUnlockFunc() ?? Client.FuncMgr.GetNextLevelUnlockFunc()
            : Client.FuncMgr.GetNextLevelUnlockFunc() ?? Client.FuncMgr.GetNextMainUnlockFunc();
        imgIcon.Object.Active = effect.Active = func is not null;
        if (func is null)
        {
            Object.CancelCalls(this);
            return;
        }
        // Fills only an empty image; later icons are swapped in OnDone, between the two runs of
        // the tween.
        if (!imgIcon.Sprite)
            imgIcon.Sprite = AtlasManager.GetSprite(func.Icon);
        isTweenPlay = false;
        tween.Play();
    }

    void OnDone()
    {
        // The end of the backward run also arrives here and must not start another one.
        if (isTweenPlay || func is null)
            return;
        isTweenPlay = true;
        imgIcon.Sprite = AtlasManager.GetSprite(func.Icon);
        // Takes effect at the next SetData, since func is already chosen for this round.
        if (ShowType == FuncShowType.Had)
            PickIndex();
        else
            playType = playType == EventEnum.Task_CompleteMainTask ? EventEnum.Player_LevelUp : EventEnum.Task_CompleteMainTask;
        tween.Play(forward: false);
    }

    public void NextFuncShowButton()
    {
        if (FuncLock.Pass(func, isSilent: true) && func is { GotoViewName: not "" } && taskGoToButton)
            taskGoToButton.SetData(func.GotoViewName, func.GotoViewArgs, func.GotoBtnText);
    }
}
