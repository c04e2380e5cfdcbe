namespace ZorvPlugin.Focus;

/// <summary>While it shows, the back key acts only on the screen that has the focus.</summary>
public class FocusShieldCancelItem : Component
{
    protected override void OnEnabled() => FocusManager.Ins.ShieldCancelItems.Add(this);
    protected override void OnDisabled() => FocusManager.Ins.ShieldCancelItems.Remove(this);
}
