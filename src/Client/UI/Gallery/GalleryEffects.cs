using Game;

namespace GameUI;

/// <summary>Shows effects at several moments, as seen in a fight. Projectiles are shown in flight.</summary>
public sealed class GalleryEffects : Component
{
    const float PixelsPerUnit = 62, CellWidth = 180, CellHeight = 200, Top = 130;

    /// <summary>
    /// "hit .8 .04 .12 .25": a template, its height above the ground, and the moments in seconds; "fly" lets it fly. A word
    /// in front, as in "jianke:buff-burn", stands a figure there. Of the stage of a great skill, its end is shown, or with "round" as its moment what flies round the caster.
    /// </summary>
    public List<string> Samples = [];
    public Text Label;

    readonly List<Place> flying = [];
    SceneObject stage = null!;
    Camera camera = null!;
    float scale = 1, time;
    int cells;

    int Columns => (int)(App.Width / (CellWidth * scale));

    protected override void OnCreated()
    {
        while (MathF.Ceiling(Samples.Sum(static sample => sample.Split(' ').Length - 2) / (float)Columns) * CellHeight * scale > App.Height - Top)
            scale *= .95f;
        stage = new SceneObject("Stage");
        camera = new SceneObject("Camera", stage.Place).Add<Camera>();
        camera.Orthographic = true;
        camera.Size = App.Height / 2f / (PixelsPerUnit * scale);
        camera.Near = 1;
        camera.Far = 100;
        camera.Depth = 999;
        camera.Mask = 1 << GalleryStage.Layer;
        camera.ClearColor = Color.Parse("#CDC3AC");
        camera.Place.LocalAngles = new(35, 0, 0);
        camera.Place.LocalPosition = camera.Place.Forward * -40;
        foreach (var sample in Samples)
            Show(sample.Split(' '));
        stage.SetLayerBelow(GalleryStage.Layer);
    }

    void Show(string[] words)
    {
        var (figure, name) = words[0].Split(':') is [var before, var after] ? (before, after) : ("", words[0]);
        var template = Resources.Load<SceneObject>(name.StartsWith('/') ? name[1..] : $"effect/{name}")!;
        if (words[^1] != "round" && template.GetBelow<Finale>(hidden: true) is var end && end)
            template = end!.Object;
        for (var i = 2; i < words.Length; i++)
        {
            var at = new Vector2((cells % Columns + .5f) * CellWidth, (cells / Columns + .6f) * -CellHeight) * scale + new Vector2(App.Width / -2f, App.Height / 2f - Top);
            cells++;
            if (i == 2)
            {
                var label = Label.Object.Clone(Place).Get<Text>()!;
                label.Value = name.TrimStart('/');
                label.Rect.AnchoredPosition = at - new Vector2(0, 62) * scale;
                label.Place.LocalScale = Vector3.One * scale;
            }
            var foot = camera.Place.Rotation * new Vector3(at.X, at.Y, 0) / (PixelsPerUnit * scale);
            if (figure != "")
                Stand(figure, foot);
            var effect = Show(template, stage.Place, foot + new Vector3(0, AsNumber(words[1]), 0), words[i] is "fly" or "round" ? null : AsNumber(words[i]));
            if (words[i] == "round")
                Surround(effect, figure);
            if (effect.Get<Finale>() is var finale && finale)
            {
                const float small = .55f; // It has the cell of one for whom it is too large.
                (finale!.Moment, finale.From, finale.Size) = (AsNumber(words[i]), foot - camera.Place.Right, finale.Size * small);
                finale.Place.LocalScale = Vector3.One * small;
                finale.Show(Look.Find(figure)!);
                effect.Active = true;
            }
            if (words[i] == "fly")
                flying.Add(effect.Place);
        }
    }

    /// <summary>Lets things fly round a caster. The other light of his stage is larger than a cell.</summary>
    static void Surround(SceneObject stage, string caster)
    {
        var lights = stage.GetAllBelow<Particles>();
        foreach (var retinue in stage.GetAllBelow<Retinue>())
        {
            retinue.Glow = lights[0].StartColor.WithAlpha(1);
            retinue.Show(Look.Find(caster)!);
        }
        lights.ForEach(static light => light.Object.Active = false);
    }

    /// <summary>Shows one moment of an effect, or lets it run.</summary>
    internal static SceneObject Show(SceneObject template, Place parent, Vector3 at, float? moment)
    {
        var effect = template.Clone(parent);
        effect.Place.Position = at;
        if (effect.Get<EffectAutoDespawn>() is { } despawn)
            despawn.Active = false;
        if (moment is { } seconds)
            effect.GetAllBelow<Particles>().ForEach(particles => particles.Simulate(seconds, afresh: true, withChildren: false));
        return effect;
    }

    void Stand(string look, Vector3 at)
    {
        var figure = new SceneObject(look, stage.Place).Add<Figure>();
        figure.Object.Add<FootMark>();
        figure.Look = Look.Find(look);
        figure.FacesViewer = true;
        figure.Place.Position = at;
        figure.Place.Angles = new(0, 150, 0);
        figure.Pose.Sample(AnimationClip.Find("idle", figure.Look!.Hold)!, 0);
        figure.Apply();
    }

    static float AsNumber(string word) => float.Parse(word);

    protected override void OnFrame()
    {
        var before = time;
        time += Time.Delta;
        foreach (var place in flying)
        {
            place.Position += Round(time) - Round(before);
            place.Forward = Round(time + .01f) - Round(time);
        }

        static Vector3 Round(float time) => new(MathF.Sin(time * 9), 0, MathF.Cos(time * 9));
    }

    protected override void OnDestroyed() => stage.Destroy();
}
