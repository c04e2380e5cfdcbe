namespace GameUI;

/// <summary>The layer of the mark on the control that a remote control works on.</summary>
public class ModFocus() : SingleUIModule(5)
{
    public UIType CurrentFocus { get => Current; set => Current = value; }

    public override void ClearUI()
    {
        CloseUI();
        base.ClearUI();
    }
}
