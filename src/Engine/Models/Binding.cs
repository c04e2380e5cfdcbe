namespace Engine;

/// <summary>Which one or two nodes carry the points of a shape, and how they share them.</summary>
readonly struct Binding
{
    readonly int first, second;
    readonly float weight, from, to;
    readonly bool isBody, blends, byDepth;

    /// <param name="on">"head", "head/hair/.4", "head/hair/1.15/.75" (by height), the same with "/z" (by depth), or "body".</param>
    /// <param name="mirrored">Exchanges left and right.</param>
    public Binding(string[] on, bool mirrored)
    {
        isBody = on[0] == "body";
        if (isBody)
            return;
        first = second = Node(on[0], mirrored);
        if (on.Length == 1)
            return;
        second = Node(on[1], mirrored);
        from = weight = DataLine.Number(on[2]);
        blends = on.Length > 3;
        if (blends)
            to = DataLine.Number(on[3]);
        byDepth = on.Length > 4;
    }

    /// <summary>Two nodes and the share of the second.</summary>
    public (int First, int Second, float Weight) At(Vector3 point)
    {
        if (isBody)
            return point.Y > .5f ? (Hips, Chest, Maths.Step(.50f, .62f, point.Y)) : (Hips, Hem, .95f * Maths.Step(.46f, .12f, point.Y));
        return (first, second, blends ? Maths.Step(from, to, byDepth ? point.Z : point.Y) : weight);
    }

    static int Hips => Skeleton.Figure.Find("hips");
    static int Chest => Skeleton.Figure.Find("chest");
    static int Hem => Skeleton.Figure.Find("hem");

    static int Node(string name, bool mirrored)
    {
        if (mirrored && name[^1] is 'L' or 'R')
            name = name[..^1] + (name[^1] == 'L' ? 'R' : 'L');
        return name switch
        {
            // What stands on a field has two nodes: one that stands still and one that sways in the wind.
            "still" => 0,
            "sway" => 1,
            _ => Skeleton.Figure.Find(name) is >= 0 and var node ? node : throw new InvalidDataException($"There is no node \"{name}\""),
        };
    }
}
