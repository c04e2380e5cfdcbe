namespace Engine;

/// <summary>
/// One node, or two that share a vertex: "head", "head/hair/.4" (the second has weight .4) or "head/hair/1.15/.75" (its weight rises
/// from 0 to 1 between these heights). The last form may end in "/z", to blend by depth, or in a maximum weight.
/// </summary>
readonly struct NodePair
{
    readonly int first, second;
    readonly float from, to = float.NaN, most = 1;
    readonly bool byDepth;

    /// <param name="number">Finds a node's number.</param>
    public NodePair(string[] on, Func<string, int> number)
    {
        first = second = number(on[0]);
        if (on.Length == 1)
            return;
        second = number(on[1]);
        from = DataLine.Number(on[2]);
        if (on.Length > 3)
            to = DataLine.Number(on[3]);
        if (on.Length > 4 && !(byDepth = on[4] == "z"))
            most = DataLine.Number(on[4]);
    }

    /// <summary>Returns both nodes and the weight of the second.</summary>
    public (int First, int Second, float Weight) At(Vector3 point) =>
        (first, second, float.IsNaN(to) ? from : most * Maths.Step(from, to, byDepth ? point.Z : point.Y));
}
