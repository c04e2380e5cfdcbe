using ZorvPlugin.Focus;

namespace GameUI;

/// <summary>A guide's target for the remote control. It reports the focus even while clicks are switched off.</summary>
public sealed class FocusGuideItem : FocusItem
{
    public override void OnFocused()
    {
        OnGetFocus();
        Pointers.Selected = null;
    }
}
