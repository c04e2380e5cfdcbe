namespace ZorvPlugin.Focus;

/// <summary>A text field for the remote control. OK starts editing; Enter or the back key ends it.</summary>
public class FocusInputItem : FocusItem
{
    public TextInput? inputItem;

    protected override void OnCreated()
    {
        base.OnCreated();
        if (!inputItem)
            inputItem = Object.Get<TextInput>();
    }

    public override void DoPointerClick()
    {
        base.DoPointerClick();
        if (inputItem && IsShowEffect && Manager.ClickEnable)
            inputItem.Edit();
    }
}
