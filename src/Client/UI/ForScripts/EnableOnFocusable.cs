namespace ZorvPlugin.Focus;

/// <summary>Shows its object only where a remote control is used.</summary>
public class EnableOnFocusable : Component
{
    protected override void OnEnabled() => Object.Active = FocusManager.Ins.Enable;
}
