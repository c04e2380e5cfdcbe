namespace Engine;

/// <summary>Great things of one kind that a game moves, such as somebody's weapon several times over. They are as solid as he is.</summary>
public abstract class GreatThings : ModelRenderer
{
    ModelMesh? mesh;
    Batch? batch;
    View view;

    /// <summary>Lets a thing stand upright and one unit tall at the origin, with its broad side ahead.</summary>
    Matrix upright;

    /// <summary>How broad and how tall a thing is, as shares of its length.</summary>
    float slim, tall;

    protected GreatThings() => Nodes = new Vector4[Skeleton.Figure.Count * 3];

    /// <summary>A part of somebody's look, such as <c>wp</c> for his weapon, or the name of any other part.</summary>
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

    /// <summary>How finely they are built.</summary>
    protected virtual float Detail => 1;

    /// <summary>Lets what will be seen be built meanwhile, so that no picture waits for it.</summary>
    public void Prepare(Look look) => look.PrepareThing(Thing, Detail);

    /// <summary>Chooses what is seen. Without such a part, nothing is.</summary>
    public virtual void Show(Look look)
    {
        mesh = look.Thing(Thing, Detail);
        if (mesh is not null)
            (upright, slim, tall) = Upright(mesh, stands: Thing.Contains('.'));
    }

    /// <summary>How broad and how tall each thing is, in the heights of the one whom they surround.</summary>
    public float Breadth => Length * Broad * slim;
    protected float Height => Length * tall;

    /// <summary>The sphere in which they are seen. Null while nothing of them is.</summary>
    protected abstract (Vector3 Center, float Radius)? Extent { get; }

    /// <summary>Adds the light that they spread, as this camera sees it.</summary>
    protected virtual void DrawLight(Camera camera) { }

    /// <summary>Draws all that this camera sees of them.</summary>
    protected abstract void DrawThings(Camera camera);

    protected void Add(in EffectQuads quads) => quads.Draw(batch!, this);

    private protected override ModelMesh? Mesh => mesh;

    internal sealed override (Vector3 Center, float Radius) Bounds => mesh is { } && Extent is { } seen ? seen : (Place.Position, float.NegativeInfinity);

    internal sealed override void Draw(Batch batch, Camera camera)
    {
        if (mesh is null)
            return;
        this.batch = batch;
        DrawLight(camera);
        base.Draw(batch, camera);
    }

    private protected sealed override void PlaceNodes() { }

    private protected sealed override void DrawPieces(ModelMesh mesh, in View view)
    {
        this.view = view;
        DrawThings(view.Camera);
    }

    /// <summary>Draws one of them. It is one piece, whatever carries its parts on a figure.</summary>
    /// <param name="at">Its middle.</param>
    /// <param name="side">Where its side, its tip and its broad face point, each as long as the thing is in that direction.</param>
    /// <param name="number">Wings don't beat all at once.</param>
    protected void Draw(Material material, Vector3 at, Vector3 side, Vector3 tip, Vector3 face, int number)
    {
        var place = Placed(at, side, tip, face);
        for (var row = 0; row < Nodes.Length; row += 3)
            SetNode(row, place);
        if (Beats != 0)
            Beat(place, number);
        Draw(mesh!, 0, mesh!.Corners, material, view);
    }

    void Beat(in Matrix place, int number)
    {
        const float fast = 15, apart = 2.4f;
        var beat = Beats * MathF.Sin((float)(Time.Now % 1000) * fast + number * apart);
        SetNode(Skeleton.Figure.Find("armL") * 3, place * Matrix.Of(Vector3.Zero, Quaternion.Around(Vector3.Up, beat), Vector3.One));
        SetNode(Skeleton.Figure.Find("armR") * 3, place * Matrix.Of(Vector3.Zero, Quaternion.Around(Vector3.Up, -beat), Vector3.One));
    }

    /// <summary>Lets them be broken meanwhile, so that no picture waits for it.</summary>
    protected void PrepareToBreak() => mesh?.PrepareToBreak();

    /// <summary>Draws the pieces of one of them that has broken.</summary>
    /// <param name="apart">Which share of its breaking is over.</param>
    protected void DrawBroken(Material material, Vector3 at, Vector3 side, Vector3 tip, Vector3 face, float apart)
    {
        var (pieces, whole) = (mesh!.Broken, Placed(at, side, tip, face));
        for (var i = 0; i < pieces.Middles.Length; i++)
        {
            var middle = whole.Point(pieces.Middles[i]);
            SetNode(i * 3, Moved(i, middle, apart) * Matrix.Of(-middle, Quaternion.Identity, Vector3.One) * whole);
        }
        Draw(pieces.Mesh, 0, pieces.Mesh.Corners, material, view);
    }

    /// <summary>Where a piece is whose middle was here, and how it is turned.</summary>
    protected virtual Matrix Moved(int piece, Vector3 middle, float apart) => Matrix.Of(middle, Quaternion.Identity, Vector3.One);

    /// <summary>How far away something is for the shaders of models, as a share of how far it really is.</summary>
    protected static float ShareOf(Camera camera, float distance) => camera.Orthographic ? distance / Lighting.FarAway : 1;

    Matrix Placed(Vector3 at, Vector3 side, Vector3 tip, Vector3 face) => Matrix.Of(at, side, tip, face) * upright;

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
