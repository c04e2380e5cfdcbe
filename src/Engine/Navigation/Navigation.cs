namespace Engine;

/// <summary>
/// Where figures can walk: on the <see cref="WalkArea"/>s of the scene, or everywhere when it has none. Everything is seen from
/// above; heights only tell floors apart.
/// </summary>
public static class Navigation
{
    static readonly List<WalkArea> areas = [];
    static readonly List<WalkLink> links = [];
    static readonly List<PathAgent> agents = [];
    static WalkMesh? mesh;
    static WalkSearch? search;

    /// <summary>Increases whenever the walkable ground changes.</summary>
    internal static int Version { get; private set; }

    /// <summary>
    /// A direction in which all keep farther apart than across it, by this vector's length as a share, so that whoever stands before another doesn't hide him.
    /// </summary>
    public static Vector2 Sight { get; set; }

    static WalkMesh Mesh => mesh ??= new(areas, links);

    /// <summary>Returns whether the point can be reached. If not, the path leads as close to it as possible.</summary>
    /// <param name="areas">A mask of the areas that may be used.</param>
    /// <param name="links">Whether <see cref="WalkLink"/>s may be used.</param>
    public static bool FindPath(Vector3 from, Vector3 to, WalkPath path, int areas = -1, bool links = true)
    {
        if (Navigation.areas.Count > 0)
            (search ??= new(Mesh)).Find(from, to, path, areas, links);
        else
        {
            path.Clear();
            path.Corners.Add(from);
            path.Corners.Add(to);
            path.Complete = true;
        }
        return path.Complete;
    }

    /// <summary>The nearest walkable point, if there is one within the radius.</summary>
    public static bool Nearest(Vector3 to, float radius, out Vector3 found, int areas = -1)
    {
        found = to;
        return Navigation.areas.Count == 0 || Mesh.Nearest(to, areas, out found) >= 0 && Vector3.Distance(found, to) <= radius;
    }

    /// <summary>How far the straight way to a point leads over the ground, sliding along its borders.</summary>
    public static Vector3 Approach(Vector3 from, Vector3 to, int areas = -1)
    {
        var piece = -1;
        return Move(from, WalkPiece.Flat(to - from), areas, ref piece);
    }

    /// <summary>Moves a point over the ground, sliding along its borders.</summary>
    /// <param name="piece">The triangle that the point was last on, used as a search hint.</param>
    internal static Vector3 Move(Vector3 from, Vector2 by, int areas, ref int piece)
    {
        if (Navigation.areas.Count == 0)
            return new(from.X + by.X, from.Y, from.Z + by.Y);
        // Short steps, so that none leads through a wall.
        const float longest = .25f;
        for (var left = by.Length; left > 0; left -= longest)
        {
            var step = left > longest ? by * (longest / by.Length) : by * (left / by.Length);
            var found = Mesh.Nearest(new(from.X + step.X, from.Y, from.Z + step.Y), areas, out var to, piece);
            if (found < 0)
                break;
            (piece, from) = (found, to);
        }
        return from;
    }

    internal static void Update()
    {
        var seconds = Time.Delta;
        if (seconds <= 0)
            return;
        foreach (var agent in agents)
            agent.Look();
        foreach (var agent in agents)
            agent.Steer(agents, seconds);
        foreach (var agent in agents)
            agent.Walk(seconds);
        for (var i = 0; i < agents.Count; i++)
            for (var j = i + 1; j < agents.Count; j++)
                PathAgent.KeepApart(agents[i], agents[j], seconds);
        foreach (var agent in agents)
            agent.Settle(seconds);
    }

    internal static void Switch(WalkArea area, bool on) => Switch(areas, area, on);
    internal static void Switch(WalkLink link, bool on) => Switch(links, link, on);

    internal static void Switch(PathAgent agent, bool on)
    {
        if (on)
            agents.Add(agent);
        else
            agents.Remove(agent);
    }

    internal static void Reset()
    {
        areas.Clear();
        links.Clear();
        agents.Clear();
        Sight = Vector2.Zero;
        Change();
    }

    static void Switch<T>(List<T> all, T one, bool on)
    {
        if (on)
            all.Add(one);
        else
            all.Remove(one);
        Change();
    }

    static void Change()
    {
        mesh = null;
        search = null;
        Version++;
    }
}
