namespace ZorvPlugin.UI;

/// <summary>Shows its widget and all below it in grey.</summary>
public sealed class GreyAll : Component
{
    protected override void OnStarted()
    {
        if (Object.Get<Widget>() is { } widget)
            PlaxoGrey.SetGreyMaterailAll(widget, true);
    }
}
