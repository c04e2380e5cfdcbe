using System.Runtime.InteropServices;

namespace Engine;

/// <summary>One court of a <see cref="Field"/> with its surroundings: the mesh of its things and the painting of its ground.</summary>
sealed class FieldArea
{
    // A single area is seen from near and may take the memory that a ring's four do.
    const int Width = 2867, Height = 2048, WidthInRing = 1792, HeightInRing = 2200, ShadowSize = 768;
    const float Detail = .8f;

    // The lengths of the lists in the ground's painting shader.
    const int MostPools = 6, MostLights = 12;

    // The painting shader knows each of these by its place in the list.
    static readonly string[] pavings = ["rings", "planks", "bricks", "slabs", "plates", "mirror", "bronze", "tiles", "earth"];
    static readonly string[] outlines = ["worn", "round", "square", "octagon"];
    static readonly string[] inlays = ["none", "wave", "lotus", "star", "trigrams", "gear", "spiral", "snowflake", "moon", "sun", "valour", "heaven", "gems"];
    static readonly string[] surroundings = ["meadow", "sand", "clouds", "terrace"];

    // Stages of one isle follow each other for hours, so the areas that were built last are kept.
    static (string Plan, Mood Mood, float Ring, bool Landmark, bool IsMirrored) keptFor;
    static FieldArea[] kept = [];

    readonly FieldPlan plan;
    readonly Mood mood;
    readonly float ring;
    readonly bool isMirrored;
    readonly List<Vector4> lights = [];
    RenderTexture? painting;
    int window;

    FieldArea(FieldPlan plan, Mood mood, float ring, float yaw, bool isMirrored)
    {
        this.plan = plan;
        this.mood = mood;
        this.ring = ring;
        this.isMirrored = isMirrored;
        Yaw = yaw;
        Things = ModelBuilder.Field(mood.Line, plan.Things, Detail, lights);
        Style = new(Choice("paving", pavings), Choice("outline", outlines), Choice("inlay", inlays), Choice("around", surroundings));
    }

    /// <summary>The direction in which the area looks, within its field.</summary>
    public float Yaw { get; }
    public Vector3 Middle => Quaternion.FromAngles(0, Yaw, 0) * new Vector3(-ring, 0, 0);
    public ModelMesh Things { get; }
    Vector4 Style { get; }

    /// <summary>One area, or the four of a ring.</summary>
    public static FieldArea[] Build(string plan, Mood mood, float ring, bool landmark, bool isMirrored = false)
    {
        if (keptFor == (plan, mood, ring, landmark, isMirrored))
            return kept;
        foreach (var area in kept)
            area.FreePainting();
        var plans = Enumerable.Range(0, ring > 0 ? 4 : 1).Select(number => new FieldPlan(plan, number, ring, landmark, isWide: isMirrored)).ToArray();
        _ = ModelParts.Current; // Content is read on the main thread only.
        kept = [.. plans.AsParallel().AsOrdered().Select((area, number) => new FieldArea(area, mood, ring, ring > 0 ? (number + 1) * 90 : 0, isMirrored))];
        keptFor = (plan, mood, ring, landmark, isMirrored);
        return kept;
    }

    void FreePainting()
    {
        if (painting)
            painting.Release();
        painting = null;
    }

    int Choice(string key, string[] names)
    {
        var name = plan.Floor.Text(key) ?? names[0];
        return Array.IndexOf(names, name) is >= 0 and var number ? number : throw new InvalidDataException($"There is no {key} \"{name}\"");
    }

    /// <summary>The picture of the ground; <see cref="Paint"/> makes it.</summary>
    public Texture Painting => painting!;

    /// <summary>Paints the ground, unless the graphics card has it already.</summary>
    public void Paint()
    {
        if (painting && window == Window.Number)
            return;
        var shadows = new RenderTexture(ShadowSize, ShadowSize, hasDepth: false);
        GroundShadow.Draw(Things, Land.Bounds(ring), isMirrored, shadows);

        var paint = new Material(Shader.Find("Fields/Paint/Ground")!);
        mood.Paint(paint);
        var (sin, cos) = MathF.SinCos(Yaw * Maths.ToRadians);
        paint.Set("_Shown", Ground.Of(Land.Bounds(ring)));
        paint.Set("_Ring", new Vector4(sin, cos, ring, Land.Radius(ring)));
        paint.Set("_Style", Style);
        paint.Set("_Counts", new Vector4(Math.Min(plan.Pools.Count, MostPools), Math.Min(lights.Count, MostLights), 0, 0));
        paint.Set("_Shadows", shadows);
        if (Driver.DrawsByProcessor)
            paint.Shader = paint.Shader.With(paint, "_Ring", "_Style", "_Counts", "_fires", "_lamp", "_land");
        paint.Shader.Use();
        SetList(paint.Shader, "_Pools", plan.Pools, MostPools);
        SetList(paint.Shader, "_Lights", lights, MostLights);

        painting = ring > 0
            ? new RenderTexture(WidthInRing, HeightInRing, hasDepth: false)
            : new RenderTexture(Width, Height, hasDepth: false);
        var target = Target.Of(painting);
        foreach (var part in Land.Cover(ring))
            Blit.Draw(shadows, target, paint, part);
        shadows.Release();
        window = Window.Number;
    }

    static void SetList(Shader shader, string name, List<Vector4> values, int most)
    {
        if (values.Count > 0)
            shader.SetVectors(name, CollectionsMarshal.AsSpan(values)[..Math.Min(values.Count, most)]);
    }
}
