/*
 * Shows one line of a talk on either the left or the right panel. Show passes the line to
 * UpdateParam, which keeps it and hands its Next callback to the click area. OnClick and
 * SkipDialog then call the callbacks that came with the line, so whoever made the line decides
 * what follows.
 */
using ZorvPlugin.Focus;

namespace GameUI;

/// <summary>The talk of a ring task, one speaker at a time. A tap goes on at once.</summary>
public sealed class StoryDialog : HelpUI
{
    static readonly Vector3 CameraPos = new(0, 3.7f, 17);

    public static BaseUIInfo ThisInfo = new(UIType.Help_Story, ["UI/Help/StoryDialog"]);

    static bool isPlayTween;

    public StoryContent Left;
    public StoryContent Right;
    public HelpOnClick Click;
    public RectPlace Bottom;
    public SceneObject LeftSkipDialog;
    public SceneObject RightSkipDialog;

    HelpParams? param;

    public static void Show(HelpParams param)
    {
        // Read before ShowUI makes this dialog the current help: the panel gets the tween flag
        // when the talk opens, not when one line follows another.
        isPlayTween = UI.Help.CurrentHelp != UIType.Help_Story;
        UI.Help.ShowUI<StoryDialog>(ThisInfo, dialog => dialog.UpdateParam(param));
    }

    public override void ShowUI()
    {
        base.ShowUI();
        NoticeTip.Close();
        FocusManager.Ins.BackEnable = false;
    }

    public override void HideUI()
    {
        base.HideUI();
        FocusManager.Ins.BackEnable = true;
    }

    public void UpdateParam(HelpParams param)
    {
        this.param = param;
        Click.Clear();
        Click.ActClick = param.Next;
        Bottom.AnchoredPosition = (Vector2)param.position;
        Left.Object.Active = LeftSkipDialog.Active = param.isLeft;
        Right.Object.Active = RightSkipDialog.Active = !param.isLeft;
        (param.isLeft ? Left : Right).ShowContent(param, isPlayTween, CameraPos);
    }

    public void OnClick() => Click.ActClick?.Invoke();
    public void SkipDialog() => param?.SkipDialog?.Invoke();
}
