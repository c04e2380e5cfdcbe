namespace Engine;

/// <summary>The quads of one effect as a camera sees them. All effects share a material, so that they join in few draw calls.</summary>
ref struct EffectQuads
{
    /// <summary>A billboard is moved towards the viewer by this fraction of its size, so that its owner does not clip it.</summary>
    const float OwnRoom = .75f;
    const float AboveGround = .04f;

    static readonly Material usual = Material.Find("World/Effect")!;
    static Vertex[] corners = new Vertex[600];

    readonly Sprite? sprite;
    readonly Vector3 eye, right, up, forward;
    readonly bool flat;

    /// <summary>The shader's two flags: additive blending and colourising.</summary>
    readonly Vector2 look;
    int count;

    /// <param name="most">How many quads will be added.</param>
    public EffectQuads(Camera camera, Sprite? sprite, bool glowsOnly, int most)
    {
        this.sprite = sprite;
        var turn = camera.Place.Rotation;
        eye = camera.Place.Position;
        right = turn * Vector3.Right;
        up = turn * Vector3.Up;
        forward = turn * Vector3.Forward;
        flat = camera.Orthographic;
        look = new(glowsOnly ? 1 : 0, sprite && sprite.Name.StartsWith("effect-", StringComparison.Ordinal) ? 1 : 0);
        if (corners.Length < most * 6)
            corners = new Vertex[Math.Max(most * 6, corners.Length * 2)];
    }

    /// <param name="way">The direction of a flying particle.</param>
    /// <param name="ground">The rotation of the ground under a lying particle.</param>
    public void Add(Stance stance, Vector3 at, float nearer, Vector3 way, Quaternion ground, float turn, Vector2 size, Rect uv, Color32 color)
    {
        var (across, along) = (right, up);
        switch (stance)
        {
            case Stance.Standing:
                along = Vector3.Up;
                at += along * (size.Y / 2);
                break;
            case Stance.Lying:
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
        at += ToEye(at) * (nearer + (stance == Stance.Lying ? AboveGround : OwnRoom * MathF.Min(size.X, size.Y)));
        across *= size.X / 2;
        along *= size.Y / 2;
        Add(at - across - along, at - across + along, at + across + along, at + across - along, uv, color, color);
    }

    /// <summary>
    /// Adds a band segment between two points; <paramref name="sideA"/> and <paramref name="sideB"/> are the half-width vectors.
    /// </summary>
    public void AddBand(Vector3 a, Vector3 b, Vector3 sideA, Vector3 sideB, float from, float to, Color32 colorA, Color32 colorB)
    {
        var uv = sprite ? sprite.UV : new Rect(0, 0, 1, 1);
        Add(a - sideA, a + sideA, b + sideB, b - sideB, new(uv.X + uv.Width * from, uv.Y, uv.Width * (to - from), uv.Height), colorA, colorB);
    }

    /// <summary>Returns the direction across a band that makes it face the camera.</summary>
    public readonly Vector3 Side(Vector3 at, Vector3 way) => Vector3.Cross(ToEye(at), way).Normalized;

    readonly Vector3 ToEye(Vector3 at) => flat ? -forward : (eye - at).Normalized;

    /// <summary>Corners go clockwise from the lower left. The first two get the left colour and the others the right one.</summary>
    void Add(Vector3 a, Vector3 b, Vector3 c, Vector3 d, Rect uv, Color32 left, Color32 right)
    {
        var quad = corners.AsSpan(count, 6);
        count += 6;
        quad[0] = new Vertex { Position = a, UV = new(uv.X, uv.Y), UV2 = look, Color = left };
        quad[1] = new Vertex { Position = b, UV = new(uv.X, uv.Top), UV2 = look, Color = left };
        quad[2] = new Vertex { Position = c, UV = new(uv.Right, uv.Top), UV2 = look, Color = right };
        quad[3] = quad[2];
        quad[4] = new Vertex { Position = d, UV = new(uv.Right, uv.Y), UV2 = look, Color = right };
        quad[5] = quad[0];
    }

    public readonly void Draw(Batch batch, Renderer renderer) => batch.Add(
        corners.AsSpan(0, count), Matrix.Identity, 1, sprite ? sprite.Texture : null,
        renderer.SharedMaterials.Length > 0 ? renderer.SharedMaterial : usual, depth: Depth.Tested);
}
