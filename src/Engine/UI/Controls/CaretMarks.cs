/*
 * Draws the selection and the caret as quads in a child widget stretched over the label. The text
 * field passes indices to Show, which restarts the blink and marks the widget changed. Fill then
 * measures the label's text again and adds the quads, while OnFrame marks a change only when the
 * blink flips.
 */
namespace Engine;

/// <summary>The blinking caret and the selected part of a text field, drawn over its label.</summary>
sealed class CaretMarks : Widget
{
    const float CaretWidth = 3, BlinkTime = .5f;
    const float SelectionAlpha = .3f;

    readonly CaretPlaces places = new();
    Text label;
    int from, to, caret;
    double shownAt;
    bool isLit;

    public static CaretMarks On(Text label)
    {
        var o = SceneObject.NewRect("Caret", label.Place);
        var rect = o.Rect!;
        (rect.AnchorMin, rect.AnchorMax, rect.Pivot, rect.SizeOffset) = (Vector2.Zero, Vector2.One, label.Rect.Pivot, Vector2.Zero);
        var marks = o.Add<CaretMarks>();
        marks.label = label;
        marks.TakesHits = false;
        return marks;
    }

    /// <summary>The arguments are character indices in the label's text.</summary>
    public void Show(int from, int to, int caret)
    {
        (this.from, this.to, this.caret) = (from, to, caret);
        shownAt = Time.RealNow;
        isLit = true;
        MarkChanged();
    }

    protected internal override void OnFrame()
    {
        // Counted from the last Show: lit for .5 seconds, then dark for .5, so the caret stays
        // visible during typing.
        var lit = (Time.RealNow - shownAt) % (2 * BlinkTime) < BlinkTime;
        if (lit == isLit)
            return;
        isLit = lit;
        MarkChanged();
    }

    protected internal override void Fill(WidgetMesh mesh)
    {
        var text = label.Value;
        places.Read(label, text, label.Wraps);
        var uv = new Rect(0, 0, 1, 1);
        // Clipped to the text, since from is negative when the selection starts before the visible
        // part of a long line.
        for (var i = Math.Max(from, 0); i < Math.Min(to, text.Length); i++)
        {
            var start = places.At(i);
            // The last character of a line has no neighbour there to measure against, so it gets
            // half the font size.
            var isLast = places.Line(i + 1) != places.Line(i);
            var width = isLast ? label.Size * .5f : places.X(i + 1) - start.X;
            mesh.AddQuad(start with { Width = width }, uv, label.Color.WithAlpha(SelectionAlpha));
        }
        if (caret < 0 || caret > text.Length)
            return;
        var place = places.At(caret) with { Width = CaretWidth };
        // Reported even while the caret is dark, so its place stays known between blinks.
        if (Window.IsOpen)
            WindowInput.ShowCaret(Pointers.ToScreen(Rect.ToWorld(new(place.X, place.Y))), Pointers.ToScreen(Rect.ToWorld(new(place.Right, place.Top))));
        if (isLit)
            mesh.AddQuad(place, uv, label.Color);
    }
}
