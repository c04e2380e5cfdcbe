namespace ZorvPlugin.Focus;

/// <summary>A text field for the remote control. OK or the first letter starts editing; Enter or the back key ends it.</summary>
public class FocusInputItem : FocusItem
{
    public TextInput? inputItem;

    /// <summary>The control that gets the focus when Enter ends the typing.</summary>
    public SceneObject? Next;

    protected override void OnCreated()
    {
        base.OnCreated();
        if (!inputItem)
            inputItem = Object.Get<TextInput>();
        if (App.Television && inputItem && Next)
            inputItem.Entered.Add(() => Manager.FocusDelayed(Next.Get<FocusItem>()));
    }

    protected override void OnFrame()
    {
        if (!inputItem || !Manager.Enable)
            return;
        if (inputItem.Editing && Manager.CurrentFocusItem != this)
        {
            Manager.Focus(this); // Tab or a click has led here.
            Manager.Settle();
        }
        if (Manager.CurrentFocusItem != this || Pointers.Selected)
            return;
        inputItem.AwaitText();
        if (Input.Typed.Length == 0)
            return;
        Manager.Settle();
        Edit(Input.Typed);
    }

    public override void DoPointerClick()
    {
        base.DoPointerClick();
        Edit("");
    }

    void Edit(string typed)
    {
        if (inputItem && IsShowEffect && Manager.ClickEnable)
            inputItem.Edit(typed);
    }
}
