namespace GameUI;

/// <summary>Makes a dialog only as high as its lists or text need. The height in the template is the largest.</summary>
public sealed class FitDialog : Component
{
    /// <summary>Leaves room for what an empty list says.</summary>
    const float Lowest = 520;

    List<ScrollView> views = [];
    float highest;

    protected override void OnStarted()
    {
        views = Object.GetAllBelow<ScrollView>(hidden: true).FindAll(view => view.Vertical);
        highest = Object.Rect!.Height;
    }

    protected override void OnLateFrame()
    {
        var dialog = Object.Rect!;
        var height = views.TrueForAll(view => view.Content)
            ? Math.Clamp(dialog.Height + views.Max(view => view.Content!.Height - view.Object.Rect!.Height), Lowest, highest)
            : highest;
        if (dialog.Height != height)
            dialog.Height = height;
    }
}
