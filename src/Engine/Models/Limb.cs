namespace Engine;

/// <summary>
/// A huge limb with which a giant reaches somebody from above: it rises out of him, hangs over whom it is to strike, and comes down. Its part has its root at height 0
/// and its wrist at height 1: what lies between them bends from the node <c>root</c> to the node <c>chest</c>, and the hand is on <c>hips</c>.
/// </summary>
public sealed class Limb : ModelRenderer
{
    static readonly int wrist = Skeleton.Figure.Find("chest") * 3, hand = Skeleton.Figure.Find("hips") * 3;
    ModelMesh? mesh;

    public Limb() => Nodes = new Vector4[Skeleton.Figure.Count * 3];

    /// <summary>How large one unit of the part is, how far the arm bends upwards between its ends, and how high the hand hangs over the ground before it falls.</summary>
    const float Unit = 2.2f, Arch = 4, High = 3.1f;

    /// <summary>Where it grows out of the giant, and the ground that it strikes.</summary>
    public Vector3 From { get; set; }
    public Vector3 To { get; set; }

    /// <summary>The direction in which it leaves him.</summary>
    public Vector3 Out { get; set; } = Vector3.Up;

    /// <summary>How far it has risen out of him, and how far it has come down from there, from 0 to 1.</summary>
    public float Raised { get; set; }
    public float Fallen { get; set; }

    /// <param name="look">That of the giant.</param>
    public void Show(Look look) => mesh = look.Thing("limb");

    private protected override ModelMesh? Mesh => Raised > 0 ? mesh : null;

    internal override (Vector3 Center, float Radius) Bounds => (To, Mesh is null ? float.NegativeInfinity : float.PositiveInfinity);

    private protected override void PlaceNodes()
    {
        const float lying = .12f, above = .55f, grown = .3f, palm = .2f; // The blow falls so far from the wrist, in units of the part.
        var way = (To - From) with { Y = 0 };
        var ahead = way.LengthSquared > 0 ? way.Normalized : Vector3.Forward;
        var side = Vector3.Cross(Vector3.Up, ahead);
        var size = Unit * Maths.Blend(grown, 1, Raised);
        var fallen = Fallen * Fallen;
        // It hangs with drooping fingers, and lies flat on the ground.
        var tip = (ahead - Vector3.Up * Maths.Blend(above, lying, fallen)).Normalized;
        var over = To - ahead * (palm * size) + Vector3.Up * Maths.Blend(High, lying * size, fallen);
        var at = Maths.Blend(From, over, Raised) + Out * MathF.Sin(Raised * MathF.PI);
        var bow = Arch * Raised;
        Stand(0, side, Out, size, bow, From);
        Stand(wrist, side, tip, size, bow, at - tip * bow);
        Stand(hand, side, tip, size, size, at - tip * size);
    }

    /// <param name="length">How long one unit of the part is there, along its way.</param>
    void Stand(int row, Vector3 side, Vector3 tip, float size, float length, Vector3 at) =>
        SetNode(row, Matrix.Of(at, side * size, tip * length, Vector3.Cross(side, tip) * size));
}
