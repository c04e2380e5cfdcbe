namespace Engine;

/// <summary>Great things of one kind that a great skill moves, such as its caster's weapon several times over. They are as solid as he is.</summary>
public abstract class GreatThings : ModelRenderer
{
    ModelMesh? mesh;

    /// <summary>Lets a thing stand upright and one unit tall at the origin, with its broad side ahead.</summary>
    Matrix upright;

    protected GreatThings() => Nodes = new Vector4[Skeleton.Figure.Count * 3];

    /// <summary>A part of the caster's look, such as <c>wp</c> for his weapon, or the name of any other part.</summary>
    public string Thing { get; set; } = "wp";
    public int Count { get; set; } = 6;

    /// <summary>How long each thing is, in the heights of the one whom they surround, and how much broader than it would be in a hand.</summary>
    public float Length { get; set; } = .55f;
    public float Broad { get; set; } = 1;

    /// <summary>Things either fly with their tip ahead or stand upright.</summary>
    public Stance Stance { get; set; } = Stance.Flying;

    /// <summary>How tall the one is whom they surround.</summary>
    public float Size { get; set; } = 1.4f;

    /// <summary>Lets what will be seen be built meanwhile, so that no picture waits for it.</summary>
    public void Prepare(Look look) => look.PrepareThing(Thing);

    /// <summary>Chooses what is seen. Without such a part, nothing is.</summary>
    public virtual void Show(Look look)
    {
        mesh = look.Thing(Thing);
        if (mesh is not null)
            upright = Upright(mesh);
    }

    private protected override ModelMesh? Mesh => mesh;

    private protected override void PlaceNodes() { }

    /// <summary>Places the next thing that is drawn. It is one piece, whatever carries its parts on a figure.</summary>
    /// <param name="at">Its middle.</param>
    /// <param name="side">Where its side, its tip and its broad face point, each as long as the thing is in that direction.</param>
    private protected void Stand(Vector3 at, Vector3 side, Vector3 tip, Vector3 face)
    {
        var place = Placed(at, side, tip, face);
        for (var row = 0; row < Nodes.Length; row += 3)
            SetNode(row, place);
    }

    private protected Matrix Placed(Vector3 at, Vector3 side, Vector3 tip, Vector3 face) => Matrix.Of(at, side, tip, face) * upright;

    static Matrix Upright(ModelMesh mesh)
    {
        var (least, most) = mesh.Box;
        var (middle, extent) = ((least + most) / 2, most - least);
        const float clearly = 1.1f; // What is as broad as tall already stands upright.
        (Vector3 Axis, float Long)[] axes = [(Vector3.Up, extent.Y * clearly), (Vector3.Right, extent.X), (Vector3.Forward, extent.Z / clearly)];
        var tip = axes.MaxBy(static axis => axis.Long);
        var face = axes.Where(axis => axis.Axis != tip.Axis).MinBy(static axis => axis.Long).Axis;
        var length = MathF.Max(Vector3.Dot(extent, tip.Axis), .01f);
        return Matrix.Of(middle, Vector3.Cross(tip.Axis, face) * length, tip.Axis * length, face * length).Inverse;
    }
}
