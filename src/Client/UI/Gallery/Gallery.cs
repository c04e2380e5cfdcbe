namespace GameUI;

/// <summary>The developers' gallery of all UI building blocks. Arrow keys turn the pages.</summary>
public sealed class Gallery : Component
{
    public static IReadOnlyList<string> Pages { get; } = ["Things", "Type", "Controls", "Widgets", "Motion", "Lists", "Sprites", "3DHeroes", "3DMonsters", "3DBosses", "3DClips", "3DFeats", "3DFaces", "Effects", "EffectsGround", "EffectsStages", "EffectsEndings", "EffectsHelp", "EffectsBuffs", "Lenses"];

    static Gallery? open;

    SceneObject? page;
    int number;

    /// <summary>Opens it above everything else, with a camera and a canvas of its own.</summary>
    public static Gallery Open(int page = 0)
    {
        Close();
        var camera = new SceneObject("Gallery").Add<Camera>();
        camera.Orthographic = true;
        camera.Size = App.Height / 20f;
        camera.Depth = 1000;
        camera.Clear = ClearMode.Depth;
        camera.Mask = ~(1 << GalleryStage.Layer);
        var canvas = SceneObject.NewRect("Canvas", camera.Place).Add<Canvas>();
        canvas.Place.LocalPosition = new(0, 0, 100);
        canvas.Reference = new(App.Width, App.Height);
        canvas.Camera = camera;
        canvas.Object.Tag = "unchecked"; // Players don't see it.
        ShowGame(false);
        open = canvas.Object.Add<Gallery>();
        open.Turn(page);
        return open;
    }

    public static void Close()
    {
        if (!open)
            return;
        open.Place.Root.Object.DestroyNow();
        ShowGame(true);
        // A page shows more models and effects than any screen of the game.
        Resources.FreeUnused();
    }

    static void ShowGame(bool shown)
    {
        if (UI.Ins)
            UI.Ins.Camera.Active = shown;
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
