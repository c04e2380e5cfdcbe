using System.Collections;

namespace ZorvPlugin.Focus;

/// <summary>Marks the close or back button that the back key clicks. The one enabled last wins.</summary>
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

    /// <summary>The back key is ignored while a script runs.</summary>
    public void OnBackUp()
    {
        if (FocusManager.Ins.ClickEnable && !(Client.IsInited && Client.Script.IsScriptRunning))
            FocusManager.Click(Object);
    }
}
