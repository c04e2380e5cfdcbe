/*
 * On television, marks the control that has the focus and lets other code suspend that. OnStarted
 * switches the focus manager on or off for the platform and subscribes only on television, so
 * OnDestroyed unsubscribes under the same test. SetClickEnable and SetUpdateEnable do nothing
 * while the manager is disabled.
 */
using ZorvPlugin.Focus;

namespace GameUI;

/// <summary>The layer that marks the focused control on television.</summary>
public class ModFocus() : SingleUIModule(5)
{
    public UIType CurrentFocus { get => Current; set => Current = value; }

    protected override void OnStarted()
    {
        var manager = FocusManager.Ins;
        manager.Enable = App.Television;
        if (!App.Television)
            return;
        manager.OnGetFocus += ShowFocus;
        manager.OnLoseFocus += CloseUI;
    }

    protected override void OnDestroyed()
    {
        if (!App.Television)
            return;
        FocusManager.Ins.OnGetFocus -= ShowFocus;
        FocusManager.Ins.OnLoseFocus -= CloseUI;
    }

    void ShowFocus(FocusItem item)
    {
        // An item without the effect also removes the mark, so none stays behind on the control
        // that had the focus before.
        if (item.IsShowEffect && FocusManager.Ins.ClickEnable)
            FocusFingerTip.Show(item);
        else
            CloseUI();
    }

    /// <summary>Whether the OK key clicks and the focus mark is shown.</summary>
    public void SetClickEnable(bool enable)
    {
        var manager = FocusManager.Ins;
        if (!manager.Enable)
            return;
        manager.ClickEnable = enable;
        // Changing the flag raises no focus event here, so the current item goes through ShowFocus
        // again to gain or lose its mark at once.
        if (manager.CurrentFocusItem is var item && item)
            ShowFocus(item);
    }

    /// <summary>Whether the focus may be chosen anew.</summary>
    public void SetUpdateEnable(bool enable)
    {
        if (FocusManager.Ins.Enable)
            FocusManager.Ins.CanUpdate = enable;
    }

    public override void ClearUI()
    {
        CloseUI();
        base.ClearUI();
    }

    public override void ResetData()
    {
        base.ResetData();
        SetClickEnable(true);
    }
}
