namespace GameUI;

/// <summary>
/// The veil behind a dialog: a click closes the dialog. If it points at an entry of the bar below, which the veil lets shine
/// through, that page opens too.
/// </summary>
public sealed class DialogVeil : Component, IPointerClick
{
    static readonly List<Widget> under = [];

    public void OnPointerClick(PointerEvent e)
    {
        if (UI.EventMgr.Greetings.IsFresh)
            return;
        var entry = Input.PointerReleased ? FindEntry(e.Position) : null;
        UI.Dialog.CloseUI();
        if (entry && UI.Dialog.CurrentDialog == UIType.None && UI.Help.CurrentHelp == UIType.None && !Client.Script.IsScriptRunning)
            Pointers.Send<IPointerClick>(entry.Object);
    }

    static Button? FindEntry(Vector2 point)
    {
        var bar = BottomBoard.instance;
        if (!bar)
            return null;
        Pointers.Under(point, under);
        var shown = under.Find(widget => widget.Place.IsBelow(bar.Place));
        return shown ? shown.Object.GetAbove<Button>() : null;
    }
}
