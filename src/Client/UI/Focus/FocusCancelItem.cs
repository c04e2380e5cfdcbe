using System.Collections;

namespace ZorvPlugin.Focus;

/// <summary>What the back key clicks: a button that closes or goes back. The last one that was shown counts.</summary>
public class FocusCancelItem : Component
{
    public FocusRoot? Root;

    protected override void OnEnabled()
    {
        FocusManager.Ins.CancelItems.Add(this);
        StartRoutine(FindRoot());
    }

    IEnumerator FindRoot()
    {
        yield return null;
        yield return null;
        if (!Root)
            Root = FocusRoot.Of(Object);
    }

    protected override void OnDisabled() => FocusManager.Ins.CancelItems.Remove(this);

    public void OnBackDown() { }

    /// <summary>Nobody walks out of a story that a script tells.</summary>
    public void OnBackUp()
    {
        if (FocusManager.Ins.ClickEnable && !(Client.IsInited && Client.Script.IsScriptRunning))
            FocusManager.Click(Object);
    }
}
