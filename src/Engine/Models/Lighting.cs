namespace Engine;

/// <summary>
/// The lighting of models, set by each field. Directions point towards the light and turn with the camera, so that faces stay lit.
/// </summary>
public static class Lighting
{
    // Models shown in the UI always get this daylight, whatever the field behind them.
    internal static readonly Color UsualSun = new(1.06f, 1.02f, .96f), UsualShade = new(.70f, .66f, .86f);

    static readonly Vector4[] values = new Vector4[8];

    /// <summary>The direction of the light that shades the models.</summary>
    public static Vector3 Sun { get; set; }

    /// <summary>The direction of the light that casts shadows, which look best when they fall sideways.</summary>
    public static Vector3 ShadowSun { get; set; }
    public static Color SunColor { get; set; }
    public static Color ShadeColor { get; set; }
    public static Color RimColor { get; set; }

    /// <summary>The fog colour; its alpha is the fog's strength.</summary>
    public static Color Mist { get; set; }

    /// <summary>Distances from the eye at which the mist begins and ends.</summary>
    public static (float From, float To) MistRange { get; set; }

    /// <summary>
    /// The line beyond which a field falls away, as its direction on the ground and its distance from the world's middle, and how steeply.
    /// </summary>
    internal static Vector4 Crest { get; set; }

    static Lighting() => Reset();

    public static void Reset()
    {
        Sun = new Vector3(-.42f, .72f, -.60f).Normalized;
        ShadowSun = new Vector3(-.42f, .88f, -.14f).Normalized;
        (SunColor, ShadeColor) = (UsualSun, UsualShade);
        RimColor = new(.46f, .42f, .38f);
        Mist = new(.8f, .85f, .9f, 0);
        MistRange = (24, 36);
        Crest = default;
    }

    /// <summary>How far orthographic (UI) cameras count as away.</summary>
    internal const float FarAway = 10000;

    /// <summary>Uploads the lighting and the camera position to a shader, which must be bound.</summary>
    internal static void Apply(Shader shader, Camera camera, in Target target)
    {
        // Orthographic cameras have no mist.
        values[0] = Of(camera.Orthographic ? camera.Place.Position - camera.Place.Forward * FarAway : camera.Place.Position);
        values[1] = Of(Turned(Sun, camera));
        values[2] = Of(camera.Orthographic ? UsualSun : SunColor);
        values[3] = Of(camera.Orthographic ? UsualShade : ShadeColor);
        values[4] = Of(RimColor);
        values[5] = Of(camera.Orthographic ? Mist.WithAlpha(0) : Mist);
        values[6] = new(MistRange.From, MistRange.To, 2f / target.Width, 2f / target.Height);
        values[7] = camera.Orthographic ? default : Crest;
        shader.SetVectors("_Light", values);
    }

    /// <summary>Turns a camera-relative direction into a world direction.</summary>
    internal static Vector3 Turned(Vector3 direction, Camera camera)
    {
        var forward = camera.Place.Forward;
        var length = MathF.Sqrt(forward.X * forward.X + forward.Z * forward.Z);
        if (length < .01f) // The camera looks straight down.
            return direction;
        var (sin, cos) = (forward.X / length, forward.Z / length);
        return new(direction.X * cos + direction.Z * sin, direction.Y, direction.Z * cos - direction.X * sin);
    }

    static Vector4 Of(Vector3 v) => new(v.X, v.Y, v.Z, 0);
    static Vector4 Of(Color c) => new(c.R, c.G, c.B, c.A);
}
