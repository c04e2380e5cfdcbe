namespace ZorvPlugin.Focus;

/// <summary>What the home key clicks. The last one that was shown counts.</summary>
public class FocusHomeItem : Component
{
    protected override void OnEnabled() => FocusManager.Ins.HomeItems.Add(this);
    protected override void OnDisabled() => FocusManager.Ins.HomeItems.Remove(this);

    public void OnHome() => FocusManager.Click(Object);
}
