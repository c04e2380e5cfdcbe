namespace Engine;

/// <summary>
/// A battlefield with its sky, built from a plan in <c>fields/</c>. The court is at the object's origin and the far edge lies ahead of
/// it.
/// </summary>
public sealed class Field : Component
{
    /// <summary>The clouds at the land's end belong to the ground, so that the light of effects falls on them.</summary>
    static readonly Material clouds = new(Material.Default) { Queue = Material.FirstTransparent - 1 };

    /// <summary>The name of the text file in <c>fields/</c>. A template of the same name holds what drifts over each area.</summary>
    public string Plan { get; set; } = "court";

    /// <summary>Defaults to the mood that is named like the plan.</summary>
    public Mood? Mood { get; set; }

    /// <summary>
    /// With a distance, four areas lie that far from the object's origin. Each looks along the ring, and a road leads on to the next.
    /// </summary>
    public float Ring { get; set; }

    /// <summary>The place in a ring that is seen whole. Beyond it the land falls away from the viewer, so that it ends in a horizon.</summary>
    public Vector3? Shown { get; set; }

    /// <summary>Where fighters are seen, and how large. Things fold down to the ground while they would hide one of them.</summary>
    public List<(Vector3 At, float Size)> Fighters { get; } = [];

    /// <summary>How far behind that place the land begins to fall.</summary>
    public float Horizon { get; set; } = 6.6f;

    /// <summary>Whether the plan's landmark stands behind the court, in place of what the area has there.</summary>
    public bool Landmark { get; set; }

    readonly List<ClearSight> sights = [];

    /// <summary>How far a point of the world lies outside the nearest court, in the field's own units, or 0.</summary>
    public float FromCourt(Vector3 point) => Land.FromCourt(Place.ToLocal(point), Ring);

    protected internal override void OnStarted()
    {
        var mood = Mood ?? Mood.Find(Plan) ?? throw new InvalidDataException($"There is no mood \"{Plan}\"");
        mood.Shine();
        var areas = FieldArea.Build(Plan, mood, Ring, Landmark);
        var drift = Resources.Has($"fields/{Plan}.xml") ? Resources.Load<SceneObject>($"fields/{Plan}") : null;
        var mist = Ring > 0 ? null : Land.Mist(mood["mist"]);
        New<Ground>("Ground").Show(areas, Ring);
        New<Sky>("Sky").Mood = mood;
        foreach (var area in areas)
        {
            var scenery = New<Scenery>("Things");
            scenery.Things = area.Things;
            Put(scenery, area, 180);
            if (Ring > 0)
                sights.Add(new(scenery));

            var border = New<MeshRenderer>("Mist");
            border.Mesh = mist;
            border.SharedMaterials = [clouds];
            Put(border, area, 0);
            if (drift)
                drift.Clone(border.Place).SetLayerBelow(Object.Layer);
        }

        // The first drawing paints the ground and compiles shaders. It belongs to the loading of the scene, whose camera may be off.
        if (Window.IsPlayed && Place.Parent && Place.Parent.Object.GetBelow<Camera>(hidden: true) is { } camera)
            camera.Draw();
    }

    protected internal override void OnLateFrame()
    {
        var camera = Camera.Main;
        if (Shown is not { } middle || !camera)
            return;
        Lighting.Crest = Land.Crest(middle, Horizon, camera.Place);
        foreach (var sight in sights)
            sight.Clear(camera.Place, Fighters, Time.RealDelta);
    }

    protected internal override void OnDestroyed() => Lighting.Reset();

    static void Put(Component thing, FieldArea area, float turn)
    {
        thing.Place.LocalPosition = area.Middle;
        thing.Place.LocalRotation = Quaternion.FromAngles(0, area.Yaw + turn, 0);
    }

    T New<T>(string name) where T : Component, new() => new SceneObject(name, Place) { Layer = Object.Layer }.Add<T>();
}
