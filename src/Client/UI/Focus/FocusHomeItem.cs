namespace ZorvPlugin.Focus;

/// <summary>Marks the button that the home key clicks. The one enabled last wins.</summary>
public class FocusHomeItem : Component
{
    protected override void OnEnabled() => FocusManager.Ins.HomeItems.Add(this);
    protected override void OnDisabled() => FocusManager.Ins.HomeItems.Remove(this);

    public void OnHome() => FocusManager.Click(Object);
}
