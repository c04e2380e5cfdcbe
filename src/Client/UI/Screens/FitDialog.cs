namespace GameUI;

/// <summary>Makes a dialog only as high as its lists or text need. The height in the template is the largest.</summary>
public sealed class FitDialog : Component
{
    /// <summary>Leaves room for what an empty list says.</summary>
    const float Lowest = 520;

    List<ScrollView> views = [];
    float highest, frame;

    protected override void OnStarted()
    {
        views = Object.GetAllBelow<ScrollView>(hidden: true);
        highest = Object.Rect!.Height;
        frame = highest - views.Min(view => view.Object.Rect!.Height);
    }

    protected override void OnLateFrame()
    {
        var height = views.TrueForAll(view => view.Content)
            ? Math.Clamp(views.Max(view => view.Content!.Height) + frame, Lowest, highest)
            : highest;
        if (Object.Rect!.Height != height)
            Object.Rect.Height = height;
    }
}
