/*
 * Fills in an icon and a name and runs two tweens, which the caller chains through onDone:
 * ShowInfo scales the item, then StartMove takes it to its target.
 */
namespace GameUI;

/// <summary>A function's icon and name that pop up and then move to their place.</summary>
public sealed class MainLockShowItem : Component
{
    public TweenPosition tweMove;
    public TweenScale tweScale;
    public Image imgIcon;
    public Text txtName;

    public void SetInfo(SystemFunc func)
    {
        imgIcon.Sprite = AtlasManager.GetSprite(func.Icon);
        txtName.Value = func.DisplayName;
    }

    public void ShowInfo(Action? onDone) => Play(tweScale, onDone);

    public void StartMove(Vector3 toPos, Action? onDone)
    {
        tweMove.To = toPos;
        Play(tweMove, () =>
        {
            // Both resets come before onDone, so they can't undo a new ShowInfo started from it.
            tweMove.Reset();
            tweScale.Reset();
            onDone?.Invoke();
        });
    }

    static void Play(Tween tween, Action? onDone)
    {
        // Clearing leaves this call's onDone as the only callback, so one from an earlier play
        // isn't called again.
        tween.Finished.Clear();
        if (onDone is not null)
            tween.Finished.Add(onDone);
        tween.Play();
    }
}
