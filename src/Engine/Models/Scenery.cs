using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// The props of a field in one mesh. Some of them sway in the wind, water falls, and onlookers rise in turn and cheer with raised arms.
/// </summary>
public sealed class Scenery : ModelRenderer
{
    /// <summary>What stands still, what leans further the higher it lies, and what falls with the water.</summary>
    internal const int Still = 0, Swaying = 1, Falling = 2;

    /// <summary>The first node of the onlookers. Each of their groups has one for the bodies and one for the hands.</summary>
    internal const int Onlookers = 3;
    internal const int Groups = 5;

    /// <summary>The height after which the drawing of falling water repeats, and how much of it falls in a second.</summary>
    const float Fall = .8f, FallSpeed = 1.7f;

    /// <summary>What rolls to and fro on rails that lead from side to side.</summary>
    internal const int Rolling = Onlookers + Groups * 2;

    /// <summary>The rows of the nodes, after which stand the light on things and how far below its place each thing is drawn.</summary>
    const int Light = (Rolling + 1) * 3, Rows = Light + 1, MostThings = 200;

    /// <summary>Up to which distance of the field's middle from the eye things have outlines.</summary>
    const float Outlined = 25;

    public Scenery() => Nodes = new Vector4[Rows + MostThings / 4];

    public ModelMesh? Things
    {
        get;
        set
        {
            field = value;
            balls = value ? FindBalls(value) : [];
        }
    }

    /// <summary>For each thing a ball in which it stays while it moves.</summary>
    (Vector3 Middle, float Radius)[] balls = [];

    static (Vector3, float)[] FindBalls(ModelMesh mesh)
    {
        const float room = 2; // Things sway, jump and fall away behind the crest of their land.
        var found = new (Vector3, float)[mesh.Parts.Count];
        var start = 0;
        for (var i = 0; i < found.Length; i++)
        {
            var (least, most) = (Vector3.One * float.PositiveInfinity, Vector3.One * float.NegativeInfinity);
            var rolls = false;
            foreach (var corner in mesh.Indices[start..mesh.Parts[i].End])
            {
                ref readonly var vertex = ref mesh.Vertices[corner];
                var p = vertex.Position;
                least = new(MathF.Min(least.X, p.X), MathF.Min(least.Y, p.Y), MathF.Min(least.Z, p.Z));
                most = new(MathF.Max(most.X, p.X), MathF.Max(most.Y, p.Y), MathF.Max(most.Z, p.Z));
                rolls |= vertex.FirstNode == Rolling;
            }
            found[i] = rolls ? (Vector3.Zero, float.PositiveInfinity) : ((least + most) / 2, (most - least).Length / 2 + room);
            start = mesh.Parts[i].End;
        }
        return found;
    }

    /// <summary>So deep lies what has sunk, out of every picture.</summary>
    internal const float Away = 1000;

    /// <summary>How far below its place each thing is drawn.</summary>
    internal Span<float> Depths => MemoryMarshal.Cast<Vector4, float>(Nodes.AsSpan(Rows));

    /// <summary>
    /// The corners of things that sink, whose painted shadows fade, how far each has gone, from 0 to 1, and the part of the ground, in x and z, on
    /// which its shadow lies.
    /// </summary>
    internal List<(int Start, int Count, float Gone, Rect Shadow)> Fading { get; } = [];

    /// <summary>Lays the resting things on the ground where their shadows are painted.</summary>
    internal Matrix PaintedShadows(Vector3 sun)
    {
        var (aside, ahead) = ((IsMirrored ? -sun.X : sun.X) / sun.Y, sun.Z / sun.Y);
        return Place.LocalToWorld * new Matrix { M00 = -1, M01 = aside, M21 = ahead, M22 = -1, M33 = 1 };
    }

    /// <summary>Where the shader finds how far below its place a thing is drawn, as a place among all numbers of the nodes.</summary>
    internal static int Depth(int thing) => thing < MostThings ? Rows * 4 + thing : throw new InvalidDataException("A field has too many things");

    internal static int ThingOf(in ModelVertex vertex) => (int)vertex.Root.Y - Rows * 4;

    /// <summary>How strongly the wind blows.</summary>
    public float Wind { get; set; } = 1;

    /// <summary>How loudly the onlookers cheer, from 0 to 1.</summary>
    public float Cheer { get; set; }

    /// <summary>How far the onlookers sit in the shade, from 0 to 1, so that nobody takes them for those whom they look at.</summary>
    public float Shade { get; set; }

    /// <summary>How much more all shines that glows; 0 leaves it as it is.</summary>
    public float Blaze { get; set; }

    /// <summary>How far what rolls has come on its rails.</summary>
    public float Way { get; set; }

    /// <summary>The nodes of a mesh that faces the viewer at the origin, while everything rests.</summary>
    internal static Vector4[] Resting { get; } =
        [.. Enumerable.Range(0, Rows + MostThings / 4).Select(row => row >= Light ? default : (row % 3) switch { 0 => new Vector4(-1, 0, 0, 0), 1 => new(0, 1, 0, 0), _ => new(0, 0, -1, 0) })];

    private protected override bool IsMirrored => Place.Parent?.LocalScale.X < 0;

    private protected override ModelMesh? Mesh => Things ? Things : null;

    private protected override bool HasStuff => false;

    internal override (Vector3 Center, float Radius) Bounds =>
        (Place.Position, Things ? Things.Radius * MathF.Abs(Place.WorldScale.Y) : 0);

    private protected override void DrawPieces(ModelMesh mesh, in View view)
    {
        // Lines would hardly be seen in the haze over the next courts, but they take as long as near ones.
        var isFar = Vector3.Distance(view.Camera.Place.Position, Place.Position) > Outlined;
        SharedMaterial.Set("_Outline", isFar ? 0f : 1f);

        // What stands beside the picture would take as long to place as what is seen.
        var (start, end, scale) = (0, 0, MathF.Abs(Place.WorldScale.Y));
        for (var i = 0; i < balls.Length; i++)
        {
            if (!Painter.IsAhead(Place.ToWorld(balls[i].Middle), balls[i].Radius * scale))
            {
                DrawRun(view);
                start = mesh.Parts[i].End;
            }
            end = mesh.Parts[i].End;
        }
        DrawRun(view);

        void DrawRun(in View view) => Draw(mesh, start, end - start, SharedMaterial, view);
    }

    private protected override void PlaceNodes()
    {
        var time = (float)Time.SinceScene;
        var toWorld = Place.LocalToWorld;
        Set(Still, toWorld);
        Set(Swaying, toWorld * Bent(-.012f * Wind * MathF.Sin(time * 1.1f), .008f * Wind * MathF.Sin(time * 1.7f + 1)));
        Set(Falling, toWorld * Raised(-time * FallSpeed % Fall));
        Set(Rolling, toWorld * (Matrix.Identity with { M03 = Way }));
        Nodes[Light] = new(Blaze, Shade, 0, 0);
        for (var group = 0; group < Groups; group++)
            PlaceOnlookers(group, time, toWorld);
    }

    /// <summary>Before they cheer, one group after another waves.</summary>
    void PlaceOnlookers(int group, float time, in Matrix toWorld)
    {
        const float pause = 2.2f, jump = .17f, reach = .5f;
        var turn = Maths.Repeat(time / pause + group * 2, Groups);
        var joy = MathF.Max(Cheer, .75f * Maths.Step(0, .15f, turn) * Maths.Step(1, .7f, turn));
        var beat = time * 8 + group * 2.4f;
        var body = toWorld * Bent(.035f * MathF.Sin(time * 1.6f + group * 2), 0) * Raised(jump * joy * MathF.Abs(MathF.Sin(beat / 2)));
        Set(Onlookers + group * 2, body);
        Set(Onlookers + group * 2 + 1, body * Raised(joy * (reach + .07f * MathF.Sin(beat * 1.7f))));
    }

    void Set(int node, in Matrix toWorld) => SetNode(node * 3, toWorld);

    static Matrix Raised(float height) => Matrix.Identity with { M13 = height };

    static Matrix Bent(float aside, float ahead) => Matrix.Identity with { M01 = aside, M21 = ahead };
}
