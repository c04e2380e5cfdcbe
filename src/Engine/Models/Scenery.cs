namespace Engine;

/// <summary>
/// The props of a field in one mesh. Some of them sway in the wind, and those that come between the viewer and a figure sink into the
/// ground.
/// </summary>
public sealed class Scenery : ModelRenderer
{
    // One node stands still, the other leans further the higher a point lies.
    const int Still = 0, Swaying = 3;

    /// <summary>Seconds in which a thing sinks or rises.</summary>
    const float SinkingTime = .5f;

    /// <summary>The room that each thing takes while it stands.</summary>
    (Vector3 Low, Vector3 High)[] rooms = [];
    float[] sunk = [];

    public Scenery() => Nodes = new Vector4[6];

    public ModelMesh? Things
    {
        get;
        set
        {
            field = value;
            rooms = value ? [.. value.Rooms()] : [];
            sunk = new float[rooms.Length];
        }
    }

    /// <summary>How strongly the wind blows.</summary>
    public float Wind { get; set; } = 1;

    /// <summary>How far each thing has sunk: 0 to 1.</summary>
    internal IReadOnlyList<float> Sunk => sunk;

    private protected override ModelMesh? Mesh => Things ? Things : null;

    internal override (Vector3 Center, float Radius) Bounds =>
        (Place.Position, Things ? Things.Radius * MathF.Abs(Place.WorldScale.Y) : 0);

    /// <summary>What has begun to sink rises only when nobody is behind it any more, so that the land rests.</summary>
    internal void GiveWay(in Matrix view, List<Silhouette> figures)
    {
        var toCamera = view * Place.LocalToWorld;
        var farthest = 0f;
        foreach (var figure in figures)
            farthest = MathF.Max(farthest, figure.Depth);
        for (var i = 0; i < rooms.Length; i++)
        {
            var (low, high) = rooms[i];
            var sinks = Silhouette.DepthOf(low, high, toCamera) < farthest
                && (sunk[i] > 0 || HidesAny(Silhouette.Of(low, high, toCamera), figures));
            sunk[i] = Maths.MoveTowards(sunk[i], sinks ? 1 : 0, Time.Delta / SinkingTime);
        }
    }

    static bool HidesAny(in Silhouette thing, List<Silhouette> figures)
    {
        foreach (var figure in figures)
            if (thing.Hides(figure))
                return true;
        return false;
    }

    private protected override void PlaceNodes()
    {
        var time = (float)Time.SinceScene;
        var bent = Matrix.Identity;
        bent.M01 = -.012f * Wind * MathF.Sin(time * 1.1f);
        bent.M21 = .008f * Wind * MathF.Sin(time * 1.7f + 1);
        var toWorld = Place.LocalToWorld;
        SetNode(Still, toWorld);
        SetNode(Swaying, toWorld * bent);
    }

    /// <summary>All that stands is drawn in as few pieces as possible.</summary>
    private protected override void DrawPieces(ModelMesh mesh, in View view)
    {
        var (start, end) = (0, 0);
        for (var i = 0; i < sunk.Length; i++)
        {
            var next = mesh.Parts[i].End;
            if (sunk[i] > 0)
            {
                Draw(mesh, start, end - start, SharedMaterial, view);
                if (sunk[i] < 1)
                    DrawSunk(mesh, end, next, rooms[i].High.Y * Maths.Step(0, 1, sunk[i]), view);
                start = next;
            }
            end = next;
        }
        Draw(mesh, start, mesh.Corners - start, SharedMaterial, view);
    }

    void DrawSunk(ModelMesh mesh, int start, int end, float depth, in View view)
    {
        Lower(depth);
        Draw(mesh, start, end - start, SharedMaterial, view);
        Lower(-depth);
    }

    void Lower(float depth)
    {
        Nodes[Still + 1].W -= depth;
        Nodes[Swaying + 1].W -= depth;
    }
}
