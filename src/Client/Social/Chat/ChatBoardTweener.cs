/*
 * Each slide pairs a tween with a delayed call that does the follow-up: OnEnabled leads to
 * OnFinishForward, CloseAnim to OnFinishReverse, which closes the dialog.
 */
namespace GameUI;

/// <summary>Slides a chat panel in when it is shown, and out before its dialog closes.</summary>
public sealed class ChatBoardTweener : Component
{
    public TweenPosition positionTweener;
    public SceneObject closeButtonObj;

    /// <summary>
    /// Fires slightly before the tween ends: a Duration of .3 gives .25.
    /// </summary>
    float AlmostDone => positionTweener.Duration - .05f;

    protected override void OnEnabled()
    {
        positionTweener.Play();
        Object.CallLater(this, nameof(OnFinishForward), AlmostDone);
    }

    public void CloseAnim()
    {
        // A repeated call during the slide must not queue a second CloseUI.
        if (Object.IsCallPending(this, nameof(OnFinishReverse)))
            return;
        positionTweener.Play(false);
        Object.CallLater(this, nameof(OnFinishReverse), AlmostDone);
    }

    public void OnFinishForward() => closeButtonObj.Active = true;

    public void OnFinishReverse()
    {
        closeButtonObj.Active = false;
        UI.Dialog.CloseUI();
    }
}
