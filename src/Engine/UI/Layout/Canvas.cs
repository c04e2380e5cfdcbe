namespace Engine;

/// <summary>
/// Draws the widgets below it. The root canvas is seen by a UI camera at .1 world unit a pixel; a nested one has a sorting
/// order of its own, which may change each frame.
/// </summary>
public sealed class Canvas : Component
{
    public static IReadOnlyList<Canvas> All => throw new NotImplementedException();

    /// <summary>Only the root canvas has one.</summary>
    public Camera? Camera { get; set; }
    public int SortingLayer { get; set; }

    /// <summary>Nested canvases with their own order are drawn in it; without, they follow the tree.</summary>
    public bool OwnOrder { get; set; }
    public int Order { get; set; }

    /// <summary>Pointer events reach the widgets of this canvas.</summary>
    public bool TakesHits { get; set; } = true;

    public bool IsRoot => throw new NotImplementedException();
    public Canvas Root => throw new NotImplementedException();

    /// <summary>The design size that the root canvas fits into the screen, by its width (0) or its height (1).</summary>
    public Vector2 Reference { get; set; } = new(1080, 1920);
    public float MatchHeight { get; set; }

    /// <summary>Design pixels a canvas pixel.</summary>
    public float ScaleFactor => throw new NotImplementedException();

    /// <summary>The visible widgets of this canvas in drawing order, brought up to date by the layout step.</summary>
    internal List<Widget> Drawn { get; } = [];
}
