namespace GameUI;

/// <summary>A place on a ladder's board that poses a reward chest and plays its opening.</summary>
public abstract class ChestBox : Component
{
    const float OpenSeconds = 1;

    protected ChestFigure? animator;

    Action? onOpened;

    protected bool IsOpening => onOpened != null;

    public void SetClose() => animator!.Play(ChestFigure.Pose.Close);
    public void SetCanOpen() => animator!.Play(ChestFigure.Pose.CanOpen);
    public void SetOpened() => animator!.Play(ChestFigure.Pose.Opened);

    public void SetOpen(Action onDone)
    {
        animator!.Play(ChestFigure.Pose.Open);
        onOpened = onDone;
        CallLater(OnOpenDone, OpenSeconds);
    }

    public void OnOpenDone()
    {
        var action = onOpened;
        onOpened = null;
        action?.Invoke();
    }
}
