/*
 * Places a finger where a guide's step says: Show hands the step over through UpdateParam, and
 * SetData copies its ShowAnchor to the content's pivot and its ShowPosition to the local position.
 */
namespace GameUI;

/// <summary>A pointing finger that leaves the screen usable.</summary>
public sealed class HelpFingerTip : HelpUI
{
    public static BaseUIInfo ThisInfo = new(UIType.Help_FingerTip, ["UI/Help/HelpFingerTip"]);

    public RectPlace traContent;

    HelpParams param = new();

    public static void Show(HelpParams param) => UI.Help.ShowUI<HelpFingerTip>(ThisInfo, tip => tip.UpdateParam(param));

    public void UpdateParam(HelpParams param) => this.param = param;

    public override void SetData()
    {
        traContent.Pivot = param.ShowAnchor;
        traContent.LocalPosition = param.ShowPosition;
    }
}
