namespace GameUI;

/// <summary>The developers' picture book: everything that screens are made of, to look at and to try. Arrow keys turn the pages.</summary>
public sealed class Gallery : Component
{
    public static IReadOnlyList<string> Pages { get; } = ["City", "Heroes", "Things", "Type", "Controls", "Sprites"];

    static Gallery? open;

    SceneObject? page;
    int number;

    /// <summary>Opens it alone, with a camera and a canvas of its own.</summary>
    public static Gallery Open(int page = 0)
    {
        var camera = new SceneObject("Gallery").Add<Camera>();
        camera.Orthographic = true;
        camera.Size = App.Television ? 54 : 96;
        camera.Place.LocalPosition = new(0, 0, -100);
        var canvas = SceneObject.NewRect("Canvas").Add<Canvas>();
        canvas.Reference = new(App.Width, App.Height);
        canvas.Camera = camera;
        open = canvas.Object.Add<Gallery>();
        open.Turn(page);
        return open;
    }

    public void Turn(int to)
    {
        number = (to + Pages.Count) % Pages.Count;
        if (page)
            page.Destroy();
        page = Resources.Load<SceneObject>($"UI/Gallery/{Pages[number]}")!.Clone(Place);
    }

    public static void Next() => TurnBy(1);
    public static void Back() => TurnBy(-1);

    static void TurnBy(int pages)
    {
        if (open)
            open.Turn(open.number + pages);
    }

    protected override void OnFrame()
    {
        if (Input.Pressed(Key.Right))
            Next();
        if (Input.Pressed(Key.Left))
            Back();
    }
}
