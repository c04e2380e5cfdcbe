namespace GameUI;

/// <summary>A field with posed figures behind a page, seen through the camera of a fight.</summary>
public sealed class GalleryStage : Component
{
    /// <summary>The layer of the stage, which the gallery's own camera does not draw.</summary>
    public const int Layer = 31;

    public Mood Mood;

    /// <summary>
    /// "jianke -.5 -1.5 108 attack .335 2.1": a look, its x and z, the angle that it faces, a clip with the time in it,
    /// and an optional scale.
    /// </summary>
    public List<string> Actors = [];

    SceneObject stage = null!;

    protected override void OnCreated()
    {
        stage = new SceneObject("Stage") { Layer = Layer };
        stage.Add<Field>().Mood = Mood;
        var camera = new SceneObject("Camera", stage.Place) { Tag = "MainCamera" }.Add<Camera>();
        camera.FieldOfView = 34;
        camera.Near = 1;
        camera.Far = 100;
        camera.Depth = 999;
        camera.Mask = 1 << Layer;
        camera.Place.LocalAngles = new(35, 0, 0);
        camera.Place.LocalPosition = new Vector3(0, .2f, .2f) - camera.Place.Forward * (App.Television ? 14 : 21.4f);
        foreach (var actor in Actors)
            Add(actor.Split(' '));
    }

    void Add(string[] words)
    {
        var numbers = Array.ConvertAll(words[1..4], AsNumber);
        var figure = new SceneObject(words[0], stage.Place) { Layer = Layer }.Add<Figure>();
        figure.Object.Add<FootMark>();
        figure.Look = Look.Find(words[0]);
        figure.FacesViewer = true;
        figure.Place.LocalPosition = new(numbers[0], 0, numbers[1]);
        figure.Place.LocalAngles = new(0, numbers[2], 0);
        if (words.Length > 6)
            figure.Place.LocalScale = Vector3.One * AsNumber(words[6]);
        var moment = AsNumber(words[5]);
        figure.Pose.Sample(AnimationClip.For(figure.Look, words[4])!, moment);
        figure.Apply();
        if (words[4] == "hurt")
            figure.Material.Set("_Flash", new Color(1, .93f, .85f, .55f * MathF.Max(1 - moment / .14f, 0)));
    }

    static float AsNumber(string word) => float.Parse(word);

    protected override void OnDestroyed() => stage.Destroy();
}
