namespace ZorvPlugin.Focus;

/// <summary>A field to type in: OK begins, Enter or the back key ends.</summary>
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
