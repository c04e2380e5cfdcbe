namespace GameUI;

/// <summary>Sets a scroll bar to a value each time it is shown.</summary>
public class CommonEnableBarValue : Component
{
    public ScrollBar bar;
    public float value;

    protected override void OnEnabled() => bar.Value = value;
}
