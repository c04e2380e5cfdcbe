namespace ZorvPlugin.UI;

/// <summary>Shows its widget in grey.</summary>
public sealed class Grey : Component
{
    protected override void OnStarted()
    {
        if (Object.Get<Widget>() is { } widget)
            PlaxoGrey.SetGreyMaterail(widget, true);
    }
}
