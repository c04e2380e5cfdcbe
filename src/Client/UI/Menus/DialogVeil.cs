namespace GameUI;

/// <summary>The veil behind a dialog. A click closes the dialog, unless that has just opened by itself; what the veil darkens gets no click.</summary>
public sealed class DialogVeil : Component, IPointerClick
{
    public void OnPointerClick(PointerEvent e)
    {
        if (!UI.EventMgr.Greetings.IsFresh)
            UI.Dialog.CloseUI();
    }
}
