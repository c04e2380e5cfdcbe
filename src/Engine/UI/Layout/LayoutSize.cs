/*
 * Holds size wishes for one object and marks its rectangle for layout when a wish changes. Layout
 * groups read Ignored straight from this component to decide whether to place the object, while
 * the numbers are offered through ILayoutSize. The mark matters because a group's fingerprint
 * covers actual sizes, not these wishes.
 */
namespace Engine;

/// <summary>Sizes for a layout, set by hand; they win over those of the widget.</summary>
public sealed class LayoutSize : Component, ILayoutSize
{
    bool ignored;
    /// <summary>
    /// -1 means not set, which differs from an explicit 0.
    /// </summary>
    float minWidth = -1, minHeight = -1, preferredWidth = -1, preferredHeight = -1, flexibleWidth = -1, flexibleHeight = -1;

    /// <summary>Layout groups leave the object where it is.</summary>
    public bool Ignored { get => ignored; set => Change(ref ignored, value); }
    public float MinWidth { get => minWidth; set => Change(ref minWidth, value); }
    public float MinHeight { get => minHeight; set => Change(ref minHeight, value); }
    public float PreferredWidth { get => preferredWidth; set => Change(ref preferredWidth, value); }
    public float PreferredHeight { get => preferredHeight; set => Change(ref preferredHeight, value); }
    public float FlexibleWidth { get => flexibleWidth; set => Change(ref flexibleWidth, value); }
    public float FlexibleHeight { get => flexibleHeight; set => Change(ref flexibleHeight, value); }

    void Change<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        // Without a live object on a RectPlace the value is only stored.
        if (Object && Place is RectPlace rect)
            Layout.Mark(rect);
    }
}
