namespace Engine;

/// <summary>The quads of one effect as a camera sees them. All effects share a material, so that they join in few draw calls.</summary>
public ref struct EffectQuads
{
    /// <summary>A billboard is moved towards the viewer by this fraction of its size, so that its owner does not clip it.</summary>
    public const float OwnRoom = .75f;

    /// <summary>How high what lies is drawn, above all that lies on the ground. The UI has no ground.</summary>
    const float AboveGround = .1f, InUI = .04f;

    /// <summary>How far bent things lean away from the viewer as they turn, in radians, and how much their ends curl back.</summary>
    const float MostLean = .9f, Curl = .5f;

    static readonly Material usual = Material.Find("World/Effect")!, lying = Material.Find("World/Lying")!;
    static Vertex[] corners = new Vertex[600];

    readonly Sprite? sprite;
    readonly Vector3 eye, right, up, forward;
    readonly bool flat;
    bool lies;

    /// <summary>The shader's two flags: additive blending, -1 for an effect that leads or -2 for a solid one; and colourising, from 2 to 3 for a blaze that dissolves.</summary>
    Vector2 look;
    int count;

    /// <summary>Light falls on bent things from here: from the upper left, before the picture.</summary>
    readonly Vector3 lamp;

    /// <param name="most">How many quads will be added; a bent thing takes four.</param>
    /// <param name="leads">Whether it is seen whole on the body of a giant, too.</param>
    /// <param name="isSolid">Whether it is seen whole before everybody.</param>
    public EffectQuads(Camera camera, Sprite? sprite, bool glowsOnly, int most, bool leads = false, bool isSolid = false)
    {
        this.sprite = sprite;
        var turn = camera.Place.Rotation;
        eye = camera.Place.Position;
        right = turn * Vector3.Right;
        up = turn * Vector3.Up;
        forward = turn * Vector3.Forward;
        lamp = (up * 1.2f - right - forward).Normalized;
        flat = camera.Orthographic;
        look = new(glowsOnly ? 1 : isSolid ? -2 : leads ? -1 : 0, sprite ? StyleOf(sprite.Name) : 0);
        if (corners.Length < most * 6)
            corners = new Vertex[Math.Max(most * 6, corners.Length * 2)];
    }

    static int StyleOf(string sprite) => !sprite.StartsWith("effect-", StringComparison.Ordinal) ? 0
        : sprite.StartsWith("effect-strike", StringComparison.Ordinal) || sprite.StartsWith("effect-finish", StringComparison.Ordinal) || sprite == "effect-swing" ? 2 : 1;

    /// <summary>Returns the colour of what is partly gone and added next. A blaze keeps it, but tears and dissolves.</summary>
    public Color Fade(Color color, float gone)
    {
        if (look.Y < 2)
            return color.WithAlpha(color.A * (1 - gone));
        look.Y = 2 + gone;
        return color;
    }

    /// <param name="way">The direction of a flying particle.</param>
    /// <param name="ground">The rotation of the ground under a lying particle.</param>
    /// <param name="bend">How far both halves of something thin are bent up from its middle, in degrees. It rocks as it turns.</param>
    public void Add(Stance stance, Vector3 at, float nearer, Vector3 way, Quaternion ground, float turn, Vector2 size, Rect uv, Color32 color, float bend = 0)
    {
        const float level = .2f; // A lower view would draw it before those who stand there.
        var (across, along) = (right, up);
        switch (stance)
        {
            case Stance.Standing:
                along = Vector3.Up;
                at += along * (size.Y / 2);
                break;
            case Stance.Lying:
                lies = true;
                (across, along) = (ground * Vector3.Right, ground * Vector3.Forward);
                break;
            case Stance.Flying:
                along = (way - forward * Vector3.Dot(way, forward)).Normalized;
                across = Vector3.Cross(along, forward);
                break;
        }
        if (turn != 0)
        {
            var (sin, cos) = MathF.SinCos(turn * Maths.ToRadians);
            (across, along) = (across * cos + along * sin, along * cos - across * sin);
        }
        var toEye = ToEye(at);
        at += toEye * (nearer + (stance != Stance.Lying ? OwnRoom * MathF.Min(size.X, size.Y) : flat ? InUI : AboveGround / MathF.Max(toEye.Y, level)));
        across *= size.X / 2;
        along *= size.Y / 2;
        if (bend == 0)
            Add(at - across - along, at - across + along, at + across + along, at + across - along, uv, color, color, color, color);
        else
            AddBent(at, across, along, turn, bend, uv, color);
    }

    /// <summary>Adds something as thin as a leaf: both halves rise from its middle, its ends curl back, and light falls on it.</summary>
    void AddBent(Vector3 at, Vector3 across, Vector3 along, float turn, float bend, Rect uv, Color32 color)
    {
        var (width, height) = (across.Length, along.Length);
        var front = Vector3.Cross(along, across) / (width * height);
        var (sin, cos) = MathF.SinCos(MathF.Sin(2 * turn * Maths.ToRadians) * MostLean);
        (along, front) = (along * cos + front * (sin * height), front * cos - along * (sin / height));
        (sin, cos) = MathF.SinCos(bend * Maths.ToRadians);
        var curl = front * (Curl / 2 * height);
        var (foot, tip, slope) = (at - along - curl, at + along - curl, along * (Curl / height));
        for (var side = -1; side <= 1; side += 2)
        {
            var half = across * (side * cos) + front * (width * sin);
            var normal = front * cos - across * (side * sin / width);
            var (low, middle, high) = (Lit(color, normal - slope), Lit(color, normal), Lit(color, normal + slope));
            var part = new Rect(uv.X + uv.Width / 2, uv.Y, side * uv.Width / 2, uv.Height / 2);
            Add(foot, at, at + half, foot + half, part, low, middle, middle, low);
            part.Y += part.Height;
            Add(at, tip, tip + half, at + half, part, middle, high, high, middle);
        }
    }

    /// <summary>What turns away from the lamp takes a deeper tone of its colour: flames turn red there, not brown.</summary>
    readonly Color32 Lit(Color color, Vector3 normal)
    {
        var light = .5f + .7f * MathF.Abs(Vector3.Dot(normal.Normalized, lamp));
        return new Color(Tone(color.R), Tone(color.G), Tone(color.B), color.A);

        float Tone(float part) => part * (light + (1 - light) * part);
    }

    /// <summary>
    /// Adds a band segment between two points; <paramref name="sideA"/> and <paramref name="sideB"/> are the half-width vectors.
    /// </summary>
    /// <param name="rows">
    /// How many quads lie side by side. Where a band grows broader, the picture kinks between the two triangles of a quad, the less the narrower
    /// the quad is.
    /// </param>
    public void AddBand(Vector3 a, Vector3 b, Vector3 sideA, Vector3 sideB, float from, float to, Color32 colorA, Color32 colorB, int rows = 1)
    {
        var uv = sprite ? sprite.UV : new Rect(0, 0, 1, 1);
        var part = new Rect(uv.X + uv.Width * from, uv.Y, uv.Width * (to - from), uv.Height / rows);
        var (low, lowA, lowB) = (-1f, a - sideA, b - sideB);
        for (var row = 0; row < rows; row++, part.Y += part.Height)
        {
            low += 2f / rows;
            var (highA, highB) = (a + sideA * low, b + sideB * low);
            Add(lowA, highA, highB, lowB, part, colorA, colorA, colorB, colorB);
            (lowA, lowB) = (highA, highB);
        }
    }

    /// <summary>Returns the direction across a band that makes it face the camera.</summary>
    public readonly Vector3 Side(Vector3 at, Vector3 way) => Vector3.Cross(ToEye(at), way).Normalized;

    readonly Vector3 ToEye(Vector3 at) => flat ? -forward : (eye - at).Normalized;

    /// <summary>Corners go clockwise from the lower left.</summary>
    void Add(Vector3 a, Vector3 b, Vector3 c, Vector3 d, Rect uv, Color32 colorA, Color32 colorB, Color32 colorC, Color32 colorD)
    {
        var quad = corners.AsSpan(count, 6);
        count += 6;
        quad[0] = new Vertex { Position = a, UV = new(uv.X, uv.Y), UV2 = look, Color = colorA };
        quad[1] = new Vertex { Position = b, UV = new(uv.X, uv.Top), UV2 = look, Color = colorB };
        quad[2] = new Vertex { Position = c, UV = new(uv.Right, uv.Top), UV2 = look, Color = colorC };
        quad[3] = quad[2];
        quad[4] = new Vertex { Position = d, UV = new(uv.Right, uv.Y), UV2 = look, Color = colorD };
        quad[5] = quad[0];
    }

    internal readonly void Draw(Batch batch, Renderer renderer) => batch.Add(
        corners.AsSpan(0, count), Matrix.Identity, 1, sprite ? sprite.Texture : null,
        renderer is not ModelRenderer && renderer.SharedMaterials.Length > 0 ? renderer.SharedMaterial : lies ? lying : usual, depth: Depth.Tested);
}
