/*
 * Sets the rectangle's width, height or both to what Layout.Wanted reports for the object. Layout
 * calls Fit for the width first, then for the height, which may depend on it.
 */
namespace Engine;

/// <summary>Makes its rectangle as large as its text or its children want it.</summary>
public sealed class FitContent : Component
{
    bool width, height;

    public bool Width { get => width; set => Change(ref width, value); }
    public bool Height { get => height; set => Change(ref height, value); }

    internal bool IsMarked { get; set; } = true;

    internal bool Fits(bool vertical) => vertical ? height : width;

    internal void Fit(bool vertical)
    {
        // The vertical pass comes last, so the mark must survive the horizontal one.
        if (vertical)
            IsMarked = false;
        if (!Fits(vertical))
            return;
        var rect = (RectPlace)Place;
        var wanted = Layout.Wanted(Object, vertical);
        // Negative means that no component has an opinion, so the size stays.
        if (wanted < 0)
            return;
        if (vertical && rect.Height != wanted)
            rect.Height = wanted;
        if (!vertical && rect.Width != wanted)
            rect.Width = wanted;
    }

    void Change(ref bool field, bool value)
    {
        IsMarked |= field != value;
        field = value;
    }
}
