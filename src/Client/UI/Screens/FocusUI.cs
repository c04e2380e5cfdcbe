namespace GameUI;

/// <summary>What marks the control that a remote control works on.</summary>
public abstract class FocusUI : BaseUI
{
    protected override UIModule Layer => UI.Focus;
}
