namespace Engine;

/// <summary>
/// One node, or two that share a point: "head", "head/hair/.4" (the second has .4), "head/hair/1.15/.75" (from nothing at the
/// first height to all at the second), the same with "/z" (by depth) or with the most that the second gets.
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

    /// <summary>Both nodes and the share of the second.</summary>
    public (int First, int Second, float Weight) At(Vector3 point) =>
        (first, second, float.IsNaN(to) ? from : most * Maths.Step(from, to, byDepth ? point.Z : point.Y));
}
