namespace GameUI;

public static class ImageUtil
{
    /// <summary>Whether a point lies in a polygon: a ray to the right crosses its border an odd number of times.</summary>
    public static bool Contains(Vector2 p, List<Vector2> vertices)
    {
        var inside = false;
        for (var k = 0; k < vertices.Count; k++)
        {
            var (a, b) = (vertices[k], vertices[(k + 1) % vertices.Count]);
            if (a.Y <= p.Y != b.Y <= p.Y && p.X < a.X + (p.Y - a.Y) * (b.X - a.X) / (b.Y - a.Y))
                inside = !inside;
        }
        return inside;
    }
}
