namespace Engine;

/// <summary>
/// The node hierarchy that models of one kind share, from <c>figures/skeleton.txt</c>. Parents come before their children. The file is
/// right-handed; here x points to the model's right.
/// </summary>
public sealed class Skeleton : Asset
{
    static Skeleton? figure;

    readonly Dictionary<string, int> numbers = [];
    readonly List<bool> goWithHead = [];

    internal Skeleton(IEnumerable<DataLine> lines)
    {
        var (parents, rests) = (new List<int>(), new List<Vector3>());
        var (swings, faces, features) = (new List<Swing>(), new List<Facing>(), new List<Feature>());
        var builds = new List<DataLine>();
        foreach (var line in lines)
        {
            var node = line.Words[1];
            switch (line.Words[0])
            {
                case "node":
                    var at = DataLine.Numbers(line.Text("at")!);
                    numbers.Add(node, numbers.Count);
                    rests.Add(new(-at[0], at[1], at[2]));
                    parents.Add(line.Text("parent") is { } parent ? numbers[parent] : -1);
                    goWithHead.Add(node == "head" || parents[^1] is >= 0 and var carrier && goWithHead[carrier]);
                    break;
                case "swing":
                    swings.Add(new(this, line));
                    break;
                case "border":
                    Borders.Add(node, line);
                    break;
                case "face":
                    faces.Add(new(this, line));
                    break;
                case "feature":
                    features.Add(new(line));
                    break;
                case "expression":
                    Expressions.Add(node, new(features, line));
                    break;
                case "build":
                    builds.Add(line);
                    break;
            }
        }
        (Parents, Rests, Swings, Faces, Features) = ([.. parents], [.. rests], [.. swings], [.. faces], [.. features]);
        Usual = new(this);
        Builds = builds.ToDictionary(line => line.Words[1], line => new Physique(this, line));
    }

    /// <summary>The skeleton of all figures. What is still being built while the content changes may find none, so an empty one is not kept.</summary>
    public static Skeleton Figure => figure is { Count: > 0 } known ? known : figure = new(DataLine.ReadFolder("figures/skeleton"));

    public int Count => Parents.Length;

    /// <summary>The parent of each node, or -1 for the root.</summary>
    public int[] Parents { get; }

    /// <summary>Where each node rests in the model.</summary>
    public Vector3[] Rests { get; }

    /// <summary>Names for two pairs of nodes, one above a height and one below it.</summary>
    internal Dictionary<string, DataLine> Borders { get; } = [];
    internal Swing[] Swings { get; }
    internal Facing[] Faces { get; }

    /// <summary>They follow the head. Their numbers come after those of the nodes.</summary>
    internal Feature[] Features { get; }
    internal Dictionary<string, FacialExpression> Expressions { get; } = [];

    /// <summary>The proportions that looks may choose, and those of all others.</summary>
    internal Dictionary<string, Physique> Builds { get; }
    internal Physique Usual { get; }
    internal IReadOnlyDictionary<string, int> Nodes => numbers;

    /// <summary>Returns the index of a node, or -1 if it is unknown.</summary>
    public int Find(string node) => numbers.GetValueOrDefault(node, -1);

    /// <summary>Returns the number under which a shape hangs on a node or a feature, or -1.</summary>
    internal int FindCarrier(string name) =>
        Find(name) is >= 0 and var node ? node : Array.FindIndex(Features, feature => feature.Name == name) is >= 0 and var feature ? Count + feature : -1;

    /// <summary>Whether flat shapes on a node lie on the head rather than on the body.</summary>
    internal bool IsOnHead(string name) => name == "head" || FindCarrier(name) >= Count;

    /// <summary>Whether the head carries this node or feature.</summary>
    internal bool GoesWithHead(int carrier) => carrier >= Count || goWithHead[carrier];

    internal static void Reset() => figure = null;
}
