namespace Engine;

/// <summary>Great things of one kind that a great skill moves, such as its caster's weapon several times over. They are as solid as he is.</summary>
public abstract class GreatThings : ModelRenderer
{
    ModelMesh? mesh;

    /// <summary>Lets a thing stand upright and one unit tall at the origin, with its broad side ahead.</summary>
    Matrix upright;

    /// <summary>How broad and how tall a thing is, as shares of its length.</summary>
    float slim, tall;

    protected GreatThings() => Nodes = new Vector4[Skeleton.Figure.Count * 3];

    /// <summary>A part of the caster's look, such as <c>wp</c> for his weapon, or the name of any other part.</summary>
    public string Thing { get; set; } = "wp";
    public int Count { get; set; } = 6;

    /// <summary>How long each thing is, in the heights of the one whom they surround, and how much broader than it would be in a hand.</summary>
    public float Length { get; set; } = .55f;
    public float Broad { get; set; } = 1;

    /// <summary>How far it beats its wings, in degrees. They hang on the arms.</summary>
    public float Beats { get; set; }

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
            (upright, slim, tall) = Upright(mesh, stands: Thing.Contains('.'));
    }

    /// <summary>How broad and how tall each thing is, in the heights of the one whom they surround.</summary>
    public float Breadth => Length * Broad * slim;
    private protected float Height => Length * tall;

    private protected override ModelMesh? Mesh => mesh;

    private protected override void PlaceNodes() { }

    /// <summary>Places the next thing that is drawn. It is one piece, whatever carries its parts on a figure.</summary>
    /// <param name="at">Its middle.</param>
    /// <param name="side">Where its side, its tip and its broad face point, each as long as the thing is in that direction.</param>
    /// <param name="number">Wings don't beat all at once.</param>
    private protected void Stand(Vector3 at, Vector3 side, Vector3 tip, Vector3 face, int number)
    {
        const float fast = 15, apart = 2.4f;
        var place = Placed(at, side, tip, face);
        for (var row = 0; row < Nodes.Length; row += 3)
            SetNode(row, place);
        if (Beats == 0)
            return;
        var beat = Beats * MathF.Sin((float)(Time.Now % 1000) * fast + number * apart);
        SetNode(Skeleton.Figure.Find("armL") * 3, place * Matrix.Of(Vector3.Zero, Quaternion.Around(Vector3.Up, beat), Vector3.One));
        SetNode(Skeleton.Figure.Find("armR") * 3, place * Matrix.Of(Vector3.Zero, Quaternion.Around(Vector3.Up, -beat), Vector3.One));
    }

    private protected Matrix Placed(Vector3 at, Vector3 side, Vector3 tip, Vector3 face) => Matrix.Of(at, side, tip, face) * upright;

    /// <param name="stands">Whether it is written upright. Weapons lie in a hand.</param>
    static (Matrix Upright, float Slim, float Tall) Upright(ModelMesh mesh, bool stands)
    {
        var (least, most) = mesh.Box;
        var (middle, extent) = ((least + most) / 2, most - least);
        var (tip, face) = (Vector3.Up, Vector3.Forward);
        if (!stands)
        {
            const float clearly = 1.1f; // What is as broad as tall already stands upright.
            (Vector3 Axis, float Long)[] axes = [(Vector3.Up, extent.Y * clearly), (Vector3.Right, extent.X), (Vector3.Forward, extent.Z / clearly)];
            tip = axes.MaxBy(static axis => axis.Long).Axis;
            face = axes.Where(axis => axis.Axis != tip).MinBy(static axis => axis.Long).Axis;
        }
        var side = Vector3.Cross(tip, face);
        var (broad, high) = (MathF.Abs(Vector3.Dot(extent, side)), Vector3.Dot(extent, tip));
        var length = MathF.Max(MathF.Max(broad, high), .01f);
        return (Matrix.Of(middle, side * length, tip * length, face * length).Inverse, broad / length, high / length);
    }
}
