namespace Engine;

/// <summary>Where its parts are, and how large it is.</summary>
public partial class Figure
{
    static readonly int[] feet = [Skeleton.Figure.Find("footR"), Skeleton.Figure.Find("footL")];

    readonly List<Mount> mounts = [];

    /// <summary>Where a node is now, within the figure's object.</summary>
    public (Vector3 Position, Quaternion Rotation) NodeAt(int node) => (positions[node] * Height, rotations[node]);

    /// <summary>The ground under the body, which a lunge or a leap takes away from the figure's object.</summary>
    public Vector3 Standing => Place.ToWorld((NodeAt(0).Position - step * Height) with { Y = 0 });

    /// <summary>The spot on the ground between its feet.</summary>
    public Vector3 BetweenFeet => Place.ToWorld(((positions[feet[0]] + positions[feet[1]]) * (Height / 2)) with { Y = 0 });

    /// <summary>Where its feet are in the world, and how high above the ground, in parts of its height.</summary>
    internal (Vector3 Position, float Height) FootAt(int side)
    {
        var at = positions[feet[side]];
        return (Place.ToWorld(at * Height), MathF.Max(0, at.Y - Build.Rests[feet[side]].Y));
    }

    /// <summary>The height of a head without a hat.</summary>
    public const float BareCrown = 1.4f;

    /// <summary>How high it reaches with all that it wears on its head while it stands upright, for a look of normal height.</summary>
    public float Crown
    {
        get
        {
            var crown = Build.On(head, new(0, BareCrown, 0)).Y;
            if (look && look.BuiltMesh(Detail ?? Quality.Detail) is { } mesh)
                foreach (var tip in mesh.Tips(head))
                    crown = Math.Max(crown, tip.Y);
            return crown;
        }
    }

    /// <summary>Where a camera sees what these nodes carry, in shares of the picture. Null until the body is built, for nothing, and beside the camera.</summary>
    public Rect? SeenIn(Camera camera, ReadOnlySpan<int> nodes)
    {
        if (!look || look.BuiltMesh(Detail ?? Quality.Detail) is not { } mesh)
            return null;
        var toPicture = camera.Projection * camera.View * Place.LocalToWorld * Matrix.Of(Vector3.Zero, Quaternion.Identity, Vector3.One * Height);
        var (left, right, low, high) = (float.PositiveInfinity, float.NegativeInfinity, float.PositiveInfinity, float.NegativeInfinity);
        foreach (var node in nodes)
        {
            var turned = toPicture * Matrix.Of(positions[node] - rotations[node] * Build.Rests[node], rotations[node], Vector3.One);
            foreach (var point in mesh.Hulls[node])
            {
                var seen = turned.Project(point);
                (left, right, low, high) = (MathF.Min(left, seen.X), MathF.Max(right, seen.X), MathF.Min(low, seen.Y), MathF.Max(high, seen.Y));
            }
        }
        return left < right && Vector3.Dot(Place.Position - camera.Place.Position, camera.Place.Forward) > 0
            ? new((left + 1) / 2, (low + 1) / 2, (right - left) / 2, (high - low) / 2) : null;
    }

    internal void Add(Mount mount)
    {
        mounts.Add(mount);
        Carry(mount);
    }

    internal void Remove(Mount mount) => mounts.Remove(mount);

    void Carry(Mount mount)
    {
        var (position, rotation) = NodeAt(mount.Number);
        mount.Place.LocalPosition = mount.OnTop ? Top(mount.Number) : position;
        mount.Place.LocalRotation = mount.Upright ? Quaternion.Identity : rotation;
    }

    /// <summary>The point above a node that is as high in the picture as the topmost point of what it carries.</summary>
    Vector3 Top(int node)
    {
        const float bareHead = .6f;
        var (position, rotation) = NodeAt(node);
        var up = Quaternion.Inverse(Place.Rotation) * (Camera.Main is var camera && camera ? camera.Place.Up : Vector3.Up);
        if (!look || look.BuiltMesh(Detail ?? Quality.Detail) is not { } mesh)
            return position + up * (bareHead * Height);
        var rise = 0f;
        foreach (var tip in mesh.Tips(node))
            rise = Math.Max(rise, Vector3.Dot(rotation * (tip - Build.Rests[node]), up));
        return position + up * (rise * Height);
    }
}
