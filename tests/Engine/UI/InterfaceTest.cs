namespace Tests;

/// <summary>A world with a root canvas of 1080 × 1920 and a pointer.</summary>
public abstract class InterfaceTest : GameTest
{
    protected InterfaceTest() => Root = SceneObject.NewRect("Canvas").Add<Canvas>();

    protected Canvas Root { get; }

    /// <summary>A rectangle by its lower left corner in the parent's rectangle.</summary>
    protected SceneObject Box(float x, float y, float width, float height, SceneObject? parent = null, string name = "")
    {
        var o = SceneObject.NewRect(name, (parent ? parent : Root.Object).Place);
        var rect = o.Rect!;
        rect.AnchorMin = rect.AnchorMax = rect.Pivot = Vector2.Zero;
        rect.Size = new Vector2(width, height);
        rect.AnchoredPosition = new Vector2(x, y);
        return o;
    }

    /// <summary>A box that the pointer can hit.</summary>
    protected SceneObject Solid(float x, float y, float width, float height, SceneObject? parent = null, string name = "")
    {
        var o = Box(x, y, width, height, parent, name);
        o.Add<Image>();
        return o;
    }

    /// <summary>Holds the pointer at a point for one frame.</summary>
    protected static void Hold(float x, float y) => Point(x, y, true);

    /// <summary>Lets the pointer hover over a point for one frame.</summary>
    protected static void Hover(float x, float y) => Point(x, y, false);

    protected static void Tap(float x, float y)
    {
        Hold(x, y);
        Hover(x, y);
    }

    static void Point(float x, float y, bool held)
    {
        Input.Feed(new Vector2(x, y), held);
        Frames();
    }
}
