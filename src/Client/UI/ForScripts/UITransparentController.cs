/*
 * Hides the interface through the root group's alpha, while the help and focus groups are set to
 * ignore their parents and so stay visible.
 */
namespace GameUI;

/// <summary>Makes the whole interface transparent, except what helps the player and what marks the focus.</summary>
public class UITransparentController : Component
{
    static UITransparentController? instance;

    /// <summary>
    /// Searches the scenes again when the cached controller is missing or gone; the result may be
    /// null.
    /// </summary>
    public static UITransparentController? Instance => instance ? instance : instance = Scenes.Find<UITransparentController>();

    public Group? canRoot, canHelp, canFocus;

    protected override void OnCreated() => instance = this;

    public void ShowHelp(bool setOtherTransparent)
    {
        // Without a help group the root keeps its alpha, so the interface can't vanish with
        // nothing left to see.
        if (!canRoot || !canHelp)
            return;
        KeepVisible(canHelp);
        if (canFocus)
            KeepVisible(canFocus);
        canRoot.Alpha = setOtherTransparent ? 0 : 1;
    }

    static void KeepVisible(Group group) => (group.IgnoreParents, group.Alpha) = (true, 1);

    public void ResetUITransparent()
    {
        // Only the root is reset; the other groups go on ignoring their parents.
        if (canRoot)
            canRoot.Alpha = 1;
    }
}
