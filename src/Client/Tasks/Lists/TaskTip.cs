using System.Collections;

namespace GameUI;

/// <summary>Slides in when a task is completed, and out again by itself.</summary>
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
        UI.Tip.ShowUI<TaskTip>(ThisInfo, tip => tip.SlideIn(tipText));
    }

    public static void Close() => UI.Tip.CloseUI<TaskTip>(ThisInfo);

    public void ClickToHideTip() => twnPos.Play(forward: false);

    void SlideIn(string tipText)
    {
        var pieces = tipText.Split(' ', 2);
        txtTitle.Value = pieces[0];
        txtName.Value = pieces.ElementAtOrDefault(1) ?? "";
        Group.Alpha = 1;
        twnPos.Reset();
        twnPos.Play();
        StartRoutine(SlideOutLater());
    }

    IEnumerator SlideOutLater()
    {
        yield return Wait.RealSeconds(twnPos.Duration + Stay);
        twnPos.Play(forward: false);
        yield return Wait.RealSeconds(twnPos.Duration);
        Close();
    }
}
