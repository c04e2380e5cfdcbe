/*
 * Splits a polygon into triangles by cutting off ears, which are corners that turn left and whose
 * triangle holds no other corner. Of first brings the polygon into counter-clockwise order,
 * because IsEar judges turns by their sign. It then removes one corner per triangle, so n corners
 * give at most n - 2 triangles.
 */
namespace Engine;

static class Triangles
{
    /// <summary>Cuts a polygon, seen from above, into triangles that run counter-clockwise.</summary>
    public static List<(Vector3 A, Vector3 B, Vector3 C)> Of(IEnumerable<Vector3> polygon)
    {
        var rest = polygon.ToList();
        if (Area(rest) < 0)
            rest.Reverse();
        var triangles = new List<(Vector3, Vector3, Vector3)>();
        while (rest.Count > 2)
        {
            var ear = Enumerable.Range(0, rest.Count).FirstOrDefault(i => IsEar(rest, i), -1);
            if (ear < 0)
                break; // The remaining polygon has no area.
            triangles.Add((rest[(ear + rest.Count - 1) % rest.Count], rest[ear], rest[(ear + 1) % rest.Count]));
            rest.RemoveAt(ear);
        }
        return triangles;
    }

    /// <summary>
    /// Sums to twice the signed area: a counter-clockwise unit square gives 2, a clockwise one -2.
    /// </summary>
    static float Area(List<Vector3> polygon)
    {
        var area = 0f;
        for (var i = 0; i < polygon.Count; i++)
            area += WalkPiece.Side(Vector2.Zero, WalkPiece.Flat(polygon[i]), WalkPiece.Flat(polygon[(i + 1) % polygon.Count]));
        return area;
    }

    static bool IsEar(List<Vector3> polygon, int i)
    {
        Vector2 a = WalkPiece.Flat(polygon[(i + polygon.Count - 1) % polygon.Count]), b = WalkPiece.Flat(polygon[i]), c = WalkPiece.Flat(polygon[(i + 1) % polygon.Count]);
        if (WalkPiece.Side(a, b, c) < 1e-5f)
            return false;
        // Corners are compared by position, not index, since a cut to a hole passes the same
        // points twice, and such a twin of a, b or c must not block the ear.
        foreach (var corner in polygon)
            if (WalkPiece.Flat(corner) is var p && p != a && p != b && p != c
                && WalkPiece.Side(a, b, p) >= 0 && WalkPiece.Side(b, c, p) >= 0 && WalkPiece.Side(c, a, p) >= 0)
                return false;
        return true;
    }
}
