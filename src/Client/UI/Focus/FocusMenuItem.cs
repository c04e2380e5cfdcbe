namespace ZorvPlugin.Focus;

/// <summary>Marks the button that the menu key clicks. The one enabled last wins.</summary>
public class FocusMenuItem : Component
{
    protected override void OnEnabled() => FocusManager.Ins.MenuItems.Add(this);
    protected override void OnDisabled() => FocusManager.Ins.MenuItems.Remove(this);

    public void OnMenu() => FocusManager.Click(Object);
}
