namespace GameUI;

/// <summary>A moment of a fight behind the page, as players see it: a field, its figures in their movements, and the usual view.</summary>
public sealed class GalleryStage : Component
{
    /// <summary>One that the gallery's own camera does not see.</summary>
    public const int Layer = 31;

    public Mood Mood;

    /// <summary>With a ring of fields, how far they lie from their middle, which is the origin.</summary>
    public float Ring;

    /// <summary>What the viewer looks at, and in which direction.</summary>
    public Vector3 Focus = new(0, .2f, .2f);
    public float Yaw;

    /// <summary>
    /// "jianke -.5 -1.5 108 attack .335 2.1": a look, where it stands (x to the right, z ahead), whither it looks, a clip with its
    /// moment, and a scale for the great ones.
    /// </summary>
    public List<string> Actors = [];

    /// <summary>"hit-ice 1.1 .75 .3 .15": a template of an effect, where it is (x, y, z) and how old.</summary>
    public List<string> Effects = [];

    /// <summary>Bars for the lives of heroes, who look to the right, and of their enemies; with none they have none.</summary>
    public SceneObject? HeroLife, EnemyLife;

    SceneObject stage = null!;
    Camera camera = null!;

    protected override void OnCreated()
    {
        stage = new SceneObject("Stage") { Layer = Layer };
        var field = stage.Add<Field>();
        (field.Mood, field.Ring) = (Mood, Ring);
        camera = new SceneObject("Camera", stage.Place) { Tag = "MainCamera" }.Add<Camera>();
        (camera.FieldOfView, camera.Near, camera.Far, camera.Depth) = (34, 1, 100, 999);
        camera.Mask = 1 << Layer;
        camera.Place.LocalAngles = new(35, Yaw, 0);
        camera.Place.LocalPosition = Focus - camera.Place.Forward * (App.Television ? 14 : 21.4f);
        for (var i = 0; i < Actors.Count; i++)
        {
            var figure = Add(Actors[i].Split(' '));
            ShowLife(figure, .35f + .65f * (i * 37 % 17 / 16f));
        }
        foreach (var effect in Effects)
        {
            var words = effect.Split(' ');
            var numbers = Array.ConvertAll(words[1..], AsNumber);
            GalleryEffects.Show(Resources.Load<SceneObject>($"effect/{words[0]}")!, stage.Place, new(numbers[0], numbers[1], numbers[2]), numbers[3]).SetLayerBelow(Layer);
        }
    }

    Figure Add(string[] words)
    {
        var numbers = Array.ConvertAll(words[1..4], AsNumber);
        var figure = new SceneObject(words[0], stage.Place) { Layer = Layer }.Add<Figure>();
        figure.Object.Add<FootMark>();
        figure.Object.Add<WeaponTrail>();
        (figure.Look, figure.FacesViewer) = (Look.Find(words[0]), true);
        figure.Place.LocalPosition = new(numbers[0], 0, numbers[1]);
        figure.Place.LocalAngles = new(0, numbers[2], 0);
        if (words.Length > 6)
            figure.Place.LocalScale = Vector3.One * AsNumber(words[6]);
        var moment = AsNumber(words[5]);
        figure.Pose.Sample(AnimationClip.Find(words[4], figure.Look!.Hold)!, moment);
        figure.Apply();
        if (words[4] == "hurt")
            figure.Material.Set("_Flash", new Color(1, .93f, .85f, .55f * MathF.Max(1 - moment / .14f, 0)));
        return figure;
    }

    void ShowLife(Figure figure, float value)
    {
        var template = figure.Place.LocalAngles.Y < 180 ? HeroLife : EnemyLife;
        if (!template)
            return;
        var bar = template.Clone(Place);
        var scale = figure.Place.LocalScale.Y;
        var at = camera.WorldToScreen(figure.Place.Position + new Vector3(0, figure.Look!.Number("top", 1.62f) * scale, 0));
        bar.Rect!.AnchoredPosition = new(at.X - App.Width / 2, at.Y - App.Height / 2);
        if (scale > 1.5f)
            bar.Rect.Width *= 2;
        bar.Get<Slider>()!.Value = value;
    }

    static float AsNumber(string word) => float.Parse(word, System.Globalization.CultureInfo.InvariantCulture);

    protected override void OnDestroyed() => stage.Destroy();
}
