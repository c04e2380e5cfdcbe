namespace Engine;

/// <summary>
/// A battlefield with its sky, built from a plan in <c>fields/</c>. The court is at the object's origin and the far edge lies ahead of
/// it.
/// </summary>
public sealed class Field : Component
{
    /// <summary>The clouds at the land's end belong to the ground, so that the light of effects falls on them.</summary>
    readonly Material clouds = new(Material.Default) { Queue = Material.FirstTransparent - 1 };

    readonly Material things = new(Material.Find("Models/Figure")!);
    readonly List<(Particles Shown, float Rate, int Max, Vector3 Gravity)> drifts = [];
    readonly List<ClearSight> sights = [];
    Material[] lit = [];
    Ground ground = null!;
    Sky sky = null!;
    Hours? hours;
    Mood? mood;
    Gloom shown;
    Camera? view;

    /// <summary>The name of the text file in <c>fields/</c>. A template of the same name holds what drifts over each area.</summary>
    public string Plan { get; set; } = "court";

    /// <summary>Defaults to the mood that is named like the plan.</summary>
    public Mood? Mood { get; set; }

    /// <summary>
    /// With a distance, four areas lie that far from the object's origin. Each looks along the ring, and a road leads on to the next, on the
    /// right, or on the left if the object's scale mirrors the field.
    /// </summary>
    public float Ring { get; set; }

    /// <summary>Where fighters are seen, and how large. Things fade away while they would hide one of them.</summary>
    public List<(Vector3 At, float Size)> Fighters { get; } = [];

    /// <summary>The same for those who wait on a far court. Only what really stands before one of them fades, so that the place keeps its look.</summary>
    public List<(Vector3 At, float Size)> Waiting { get; } = [];

    /// <summary>Whether nobody runs about any more, so that things come back as soon as there is room for them.</summary>
    public bool IsCalm { get; set; }

    /// <summary>The parts of the picture that controls cover, in shares from its lower left corner. Nobody peers out from behind them.</summary>
    public List<Rect> Covered { get; } = [];

    /// <summary>The middle and the radius of a sign that has opened behind a fighter. Things fade away while they would cut it.</summary>
    public (Vector3 Middle, float Radius)? Sign { get; set; }

    /// <summary>Up to which share of the picture's height the land of a ring is seen, where the mountains begin.</summary>
    public float Horizon { get; set; } = .68f;

    /// <summary>How far behind the fight the mist begins at the nearest.</summary>
    public float ClearBehind { get; set; } = 3;

    /// <summary>How much higher land and sky of a ring are seen now, while nothing lies over the picture.</summary>
    public float Raised { get; set; }

    /// <summary>Whether the plan's landmark stands behind the court, in place of what the area has there.</summary>
    public bool Landmark { get; set; }

    /// <summary>Lets the ground round a place and the edge of the sky glow. All else keeps the colours of the mood.</summary>
    /// <param name="glow">Its alpha is its strength on the ground.</param>
    /// <param name="reach">How far from the place it fades out.</param>
    /// <param name="beyond">How much stronger it is at the edge of the sky.</param>
    public void Shine(Color glow, Vector3 from, float reach, float beyond = 1)
    {
        foreach (var material in lit)
        {
            material.Set("_Glow", glow);
            material.Set("_Hearth", new Vector4(from.X, from.Z, 1 / (reach * reach), 0));
        }
        lit[1].Set("_Glow", glow.WithAlpha(glow.A * beyond));
    }

    /// <summary>Lets light run outwards through the joints of the court's paving.</summary>
    /// <param name="way">How far it has come, from 0 to 1, where it has died away.</param>
    public void Pulse(Color light, Vector3 from, float way)
    {
        const float reach = 6, width = 2.2f;
        var left = light.A * (1 - way * way);
        // The shader measures squared distances, in which a ring grows narrower as it grows.
        lit[0].Set("_Wave", new Vector4(from.X, from.Z, 1 / (width * width), way * reach * reach / (width * width)));
        lit[0].Set("_Pulse", new Color(light.R * left, light.G * left, light.B * left));
    }

    /// <summary>Lets light lie in the joints of the court's paving, in place of what runs through them.</summary>
    /// <param name="reach">How far from the place it fades out.</param>
    public void Smoulder(Color light, Vector3 from, float reach)
    {
        lit[0].Set("_Wave", new Vector4(from.X, from.Z, 1 / (reach * reach), 0));
        lit[0].Set("_Pulse", new Color(light.R * light.A, light.G * light.A, light.B * light.A));
    }

    /// <summary>What comes over the sky and the land.</summary>
    public Gloom Gloom { get; set; }

    /// <summary>
    /// How much of the day is over, from 0 in the first of the mood's hours to 1 in the last one. Without it from the beginning they pass by themselves and come back.
    /// </summary>
    public float? Day { get; set; }

    /// <summary>
    /// The one colour in which all things are seen against a strong light behind them, which sky and ground take on, too. Its alpha is the strength of
    /// that light.
    /// </summary>
    public Color Backlight
    {
        get;
        set
        {
            const float dark = .35f; // As dark as the ground, or a roof beside the fighters would be the brightest thing round them.
            field = value;
            things.Set("_Flash", (value * dark).WithAlpha(value.A));
        }
    }

    /// <summary>The colour of the petals that lie about.</summary>
    public Color Petals => mood!["petal"];

    /// <summary>How wildly all blows about that drifts over the field, from 0 to 1.</summary>
    public float Storm
    {
        get;
        set
        {
            const float more = 1, speed = 1.6f;
            field = value;
            foreach (var (drift, rate, max, gravity) in drifts)
                (drift.Rate, drift.Max, drift.Gravity) = (rate * (1 + more * value), (int)(max * (1 + more * value)), gravity + Vector3.Right * (speed * value));
        }
    }

    /// <summary>How far a point of the world lies outside the nearest court, in the field's own units, or 0.</summary>
    public float FromCourt(Vector3 point) => Land.FromCourt(Place.ToLocal(point), Ring);

    /// <summary>The nearest point of the world on a court that is so much wider to each side and deeper behind, in the field's own units.</summary>
    /// <param name="there">Any point of the world on that court.</param>
    public Vector3 ToCourt(Vector3 point, Vector3 there, Vector2 wider) => Place.ToWorld(Land.ToCourt(Place.ToLocal(point), Place.ToLocal(there), Ring, wider));

    protected internal override void OnStarted()
    {
        mood = Mood ?? Mood.Find(Plan) ?? throw new InvalidDataException($"There is no mood \"{Plan}\"");
        mood.Shine();
        var areas = FieldArea.Build(Plan, mood, Ring, Landmark, Place.LocalScale.X < 0);
        var drift = Resources.Has($"fields/{Plan}.xml") ? Resources.Load<SceneObject>($"fields/{Plan}") : null;
        var mist = Ring > 0 ? null : Land.Mist(mood["mist"]);
        ground = New<Ground>("Ground");
        ground.Show(areas, Ring, ClearBehind);
        sky = New<Sky>("Sky");
        if (Ring > 0 && mood.Hours is { Length: > 1 } moods)
            hours = new(moods, isLed: Day is not null);
        (sky.Mood, sky.Hours, sky.IsBeyondLand) = (mood, hours, Ring == 0);
        lit = [ground.SharedMaterial, sky.SharedMaterial];
        foreach (var area in areas)
        {
            var scenery = New<Scenery>("Things");
            scenery.Things = area.Things;
            scenery.SharedMaterials = [things];
            Put(scenery, area, 180);
            sights.Add(new(scenery));

            var border = New<MeshRenderer>("Mist");
            border.Mesh = mist;
            border.SharedMaterials = [clouds];
            Put(border, area, 0);
            if (!drift)
                continue;
            var drifting = drift.Clone(border.Place);
            drifting.SetLayerBelow(Object.Layer);
            foreach (var shown in drifting.GetAllBelow<Particles>(hidden: true))
                drifts.Add((shown, shown.Rate, shown.Max, shown.Gravity));
        }

        // The first drawing paints the ground and compiles shaders. It belongs to the loading of the scene, whose camera may be off.
        view = Place.Parent ? Place.Parent.Object.GetBelow<Camera>(hidden: true) : null;
        if (Window.IsPlayed && view)
            view.Draw();
    }

    protected internal override void OnLateFrame()
    {
        var camera = Camera.Main;
        // The hours stand still while nobody looks, or the sky would have to be painted at once when somebody comes back.
        if (hours is not null && view is { Active: true })
        {
            hours.Pass(Day);
            Show(hours.Light);
        }
        else if (hours is null && Gloom.Before(Backlight) != shown)
            Show(mood!.Light);
        if (!camera || Ring == 0 && Sign is null && !IsCalm && !sights.Exists(static sight => sight.IsFading))
            return;
        if (Ring > 0)
        {
            Lighting.Crest = Land.Crest(camera, Horizon + Raised);
            sky.Raised = Raised;
        }
        ground.KeepShadows();
        foreach (var sight in sights)
            sight.Clear(camera, this, sights, ground, Time.RealDelta);
    }

    void Show(in Daylight light)
    {
        shown = Gloom.Before(Backlight);
        light.Shine();
        Lighting.Mist = Maths.Blend(light.Mist, shown.Low, shown.Low.A).WithAlpha(light.Mist.A);
        lit[0].Set("_Tint", shown.On(light.Tint));
        lit[0].Set("_Backlight", shown.Low.WithAlpha(Backlight.A));
        lit[1].Set("_Low", shown.Low);
        lit[1].Set("_High", shown.High);
        things.Color = clouds.Color = shown.On(Color.White);
    }

    protected internal override void OnDestroyed() => Lighting.Reset();

    static void Put(Component thing, FieldArea area, float turn)
    {
        thing.Place.LocalPosition = area.Middle;
        thing.Place.LocalRotation = Quaternion.FromAngles(0, area.Yaw + turn, 0);
    }

    T New<T>(string name) where T : Component, new() => new SceneObject(name, Place) { Layer = Object.Layer }.Add<T>();
}
