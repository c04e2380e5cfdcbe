namespace GameUI;

/// <summary>A screen of the focus layer, which marks the focused control on television.</summary>
public abstract class FocusUI : BaseUI
{
    protected override UIModule Layer => UI.Focus;
}
