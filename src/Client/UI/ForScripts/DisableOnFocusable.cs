namespace ZorvPlugin.Focus;

/// <summary>Hides its object where a remote control is used.</summary>
public class DisableOnFocusable : Component
{
    protected override void OnEnabled() => Object.Active = !FocusManager.Ins.Enable;
}
