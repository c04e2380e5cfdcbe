namespace Engine;

/// <summary>
/// The proportions of a body, from a line <c>build</c> of <c>figures/skeleton.txt</c>: how large each node is and where it rests. A figure's mesh is made in them.
/// Each key names a node, or those of both sides without their last letter, and gives its size and how far it is moved.
/// </summary>
sealed class Physique
{
    readonly Vector3[] usual, sizes;
    readonly int head;

    public Physique(Skeleton skeleton, DataLine? line = null)
    {
        (usual, Rests, sizes, head) = (skeleton.Rests, new Vector3[skeleton.Count], new Vector3[skeleton.Count], skeleton.Find("head"));
        foreach (var (name, node) in skeleton.Nodes)
        {
            var own = line?[name] ?? line?[name.TrimEnd('L', 'R')];
            sizes[node] = own is null ? Vector3.One : DataLine.Numbers(own[0]) is [var x, var y, var z] ? new(x, y, z) : Vector3.One * DataLine.Number(own[0]);
            Rests[node] = skeleton.Parents[node] is >= 0 and var carrier ? On(carrier, usual[node]) : usual[node];
            if (own is [_, var move] && DataLine.Numbers(move) is [var aside, var up, var ahead])
                Rests[node] += new Vector3(name[^1] == 'R' ? aside : -aside, up, ahead);
        }
    }

    /// <summary>Where each node rests in the model.</summary>
    public Vector3[] Rests { get; }

    public Vector3 SizeOf(int node) => sizes[node];

    /// <summary>Where a point of a usual body is that a node carries.</summary>
    public Vector3 On(int node, Vector3 point) => Rests[node] + Vector3.Scale(sizes[node], point - usual[node]);

    Vector3 On(int first, int second, float weight, Vector3 point) => Maths.BlendFree(On(first, point), On(second, point), weight);

    /// <summary>How high a point comes to lie beside the head, for a head of the usual size and place. Long hair may reach lower on a small one.</summary>
    public float HeightByHead(Vector3 point, int first, int second, float weight) =>
        first < sizes.Length ? usual[head].Y + (On(first, second, weight, point).Y - Rests[head].Y) / sizes[head].Y : point.Y;

    /// <summary>Moves the points of a usual body to where this one has them. Faces lie on the head as it is drawn, and stay as they are.</summary>
    public void Shape(Span<ModelVertex> vertices)
    {
        foreach (ref var vertex in vertices)
        {
            var (first, second) = ((int)vertex.FirstNode, (int)vertex.SecondNode);
            if (first >= sizes.Length)
                continue;
            vertex.Position = On(first, second, vertex.Weight, vertex.Position);
            var size = Maths.BlendFree(sizes[first], sizes[second], vertex.Weight);
            (vertex.Normal, vertex.Outwards) = (Stretched(vertex.Normal, size), Stretched(vertex.Outwards, size));
        }
    }

    static Vector3 Stretched(Vector3 normal, Vector3 size) => new Vector3(normal.X / size.X, normal.Y / size.Y, normal.Z / size.Z).Normalized;
}
