namespace ZorvPlugin.Focus;

/// <summary>A text field for the remote control. OK or the first letter starts editing; Enter or the back key ends it.</summary>
public class FocusInputItem : FocusItem
{
    public TextInput? inputItem;

    protected override void OnCreated()
    {
        base.OnCreated();
        if (!inputItem)
            inputItem = Object.Get<TextInput>();
    }

    protected override void OnFrame()
    {
        if (Manager.CurrentFocusItem == this && Input.Typed.Length > 0 && !Pointers.Selected)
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
