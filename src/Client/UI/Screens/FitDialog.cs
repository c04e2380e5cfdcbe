namespace GameUI;

/// <summary>Makes a dialog only as high as its list or text needs. The height in the template is the largest.</summary>
public sealed class FitDialog : Component
{
    /// <summary>Leaves room for what an empty list says.</summary>
    const float Lowest = 520;

    ScrollView view = null!;
    float highest, frame;

    protected override void OnStarted()
    {
        view = Object.GetBelow<ScrollView>(hidden: true)!;
        highest = Object.Rect!.Height;
        frame = highest - view.Object.Rect!.Height;
    }

    protected override void OnLateFrame()
    {
        var content = view.Content;
        var height = content ? Math.Clamp(content.Height + frame, Lowest, highest) : highest;
        if (Object.Rect!.Height != height)
            Object.Rect.Height = height;
    }
}
