namespace ZorvPlugin.Focus;

/// <summary>What the menu key clicks. The last one that was shown counts.</summary>
public class FocusMenuItem : Component
{
    protected override void OnEnabled() => FocusManager.Ins.MenuItems.Add(this);
    protected override void OnDisabled() => FocusManager.Ins.MenuItems.Remove(this);

    public void OnMenu() => FocusManager.Click(Object);
}
