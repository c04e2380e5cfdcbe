using System.Collections;

namespace GameUI;

/// <summary>Slides in when a task is completed, and out again by itself. It waits while a prize is revealed that it could name.</summary>
public sealed class TaskTip : TipUI
{
    const float Stay = 2;

    public static BaseUIInfo ThisInfo = new(UIType.Tip_Task, ["UI/Tip/TaskTip"]);

    public TweenPosition twnPos;
    public Text txtTitle;
    public Text txtName;
    public Group Group;

    /// <param name="tipText">The title, a blank, then the task's name.</param>
    public static void Show(string tipText)
    {
        if (!UI.Ins || Client.Script.IsScriptRunning)
            return;
        Close();
        UI.Tip.ShowUI<TaskTip>(ThisInfo, tip => tip.Announce(tipText));
    }

    public static void Close() => UI.Tip.CloseUI<TaskTip>(ThisInfo);

    public void ClickToHideTip() => twnPos.Play(forward: false);

    void Announce(string tipText)
    {
        var pieces = tipText.Split(' ', 2);
        txtTitle.Value = pieces[0];
        txtName.Value = pieces.ElementAtOrDefault(1) ?? "";
        Group.Alpha = 0;
        twnPos.Reset();
        StartRoutine(SlideInAndOut());
    }

    IEnumerator SlideInAndOut()
    {
        yield return Reveal.AwaitEnd();
        Group.Alpha = 1;
        twnPos.Play();
        yield return Wait.RealSeconds(twnPos.Duration + Stay);
        twnPos.Play(forward: false);
        yield return Wait.RealSeconds(twnPos.Duration);
        Close();
    }
}
