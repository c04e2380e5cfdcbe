namespace Engine;

/// <summary>Brings sizes up to date that depend on texts and children.</summary>
public static class Layout
{
    /// <summary>Lays out this branch immediately instead of at the end of the frame.</summary>
    public static void Update(RectPlace branch)
    {
        // Heights of texts follow from their widths.
        Place(branch, vertical: false);
        Place(branch, vertical: true);
    }

    /// <summary>Asks for the groups above to be placed again at the end of the frame.</summary>
    public static void Mark(RectPlace changed)
    {
        if (changed.Object.Get<FitContent>() is { } fitted)
            fitted.IsMarked = true;
        if (changed.Object.Get<LayoutGroup>() is { } own)
            own.IsMarked = true;
        if (changed.Parent is { } parent && parent && parent.Object.Get<LayoutGroup>() is { } group)
            group.IsMarked = true;
    }

    /// <summary>Places marked groups and makes the triangles of changed widgets.</summary>
    internal static void UpdateAll() => Canvas.UpdateAll();

    internal static void Reset() => Canvas.Reset();

    /// <summary>Updates from the uppermost rectangle whose size or children depend on this one.</summary>
    internal static void UpdateAround(RectPlace rect)
    {
        while (rect.Parent is RectPlace parent && (parent.Object.Get<LayoutGroup>() || parent.Object.Get<FitContent>()))
            rect = parent;
        Update(rect);
    }

    /// <summary>The upright rectangle in the world round this one.</summary>
    internal static Rect WorldBounds(RectPlace rect)
    {
        Span<Vector3> corners = stackalloc Vector3[4];
        rect.WorldCorners(corners);
        Vector2 low = corners[0], high = corners[0];
        foreach (var corner in corners[1..])
        {
            low = new Vector2(Math.Min(low.X, corner.X), Math.Min(low.Y, corner.Y));
            high = new Vector2(Math.Max(high.X, corner.X), Math.Max(high.Y, corner.Y));
        }
        return new Rect(low.X, low.Y, high.X - low.X, high.Y - low.Y);
    }

    /// <summary>Returns the preferred size of the object's components, or a negative value if none has one.</summary>
    internal static float Wanted(SceneObject of, bool vertical) => vertical
        ? Math.Max(Ask(of, static s => s.PreferredHeight), Ask(of, static s => s.MinHeight))
        : Math.Max(Ask(of, static s => s.PreferredWidth), Ask(of, static s => s.MinWidth));

    internal static float Least(SceneObject of, bool vertical) =>
        vertical ? Ask(of, static s => s.MinHeight) : Ask(of, static s => s.MinWidth);

    internal static float Flexible(SceneObject of, bool vertical) =>
        vertical ? Ask(of, static s => s.FlexibleHeight) : Ask(of, static s => s.FlexibleWidth);

    /// <summary>A size set by hand wins; otherwise the largest one does.</summary>
    static float Ask(SceneObject of, Func<ILayoutSize, float> question)
    {
        var answer = -1f;
        var components = of.Components;
        for (var i = 0; i < components.Count; i++)
        {
            if (components[i] is not ILayoutSize size || !components[i].Active)
                continue;
            var found = question(size);
            if (size is LayoutSize && found >= 0)
                return found;
            answer = Math.Max(answer, found);
        }
        return answer;
    }

    /// <summary>Sizes and places everything below along one axis, from the outside in.</summary>
    static void Place(RectPlace rect, bool vertical)
    {
        if (rect.Object.Get<FitContent>() is { Active: true } fitted)
            fitted.Fit(vertical);
        if (rect.Object.Get<LayoutGroup>() is { Active: true } group)
            group.PlaceChildren(vertical);
        for (var i = 0; i < rect.ChildCount; i++)
            if (rect.Child(i) is RectPlace child && child.Object.Active)
                Place(child, vertical);
    }
}
