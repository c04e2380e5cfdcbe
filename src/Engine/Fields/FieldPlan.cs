namespace Engine;

/// <summary>
/// What one area of a field consists of, read from a text file of <c>fields/</c>. As in that file, z points towards the viewer.
/// </summary>
sealed class FieldPlan
{
    /// <summary>Scattered things keep this distance from the middle of the court and from the middle of a path.</summary>
    const float CourtRadius = 5.1f, PathWidth = 1.9f;

    /// <summary>A landmark takes the ground behind the court up to this distance to each side.</summary>
    const float LandmarkWidth = 3.3f;

    /// <summary>How far scattered things are from all others: small ones, and tall ones such as trees, which would hide them.</summary>
    const float BesideSmall = .6f, BesideTall = 1.3f;

    readonly float ring;
    readonly RandomStream chance;

    /// <param name="number">The area to read. A file with fewer areas begins again with its first.</param>
    /// <param name="isWide">Whether a wide picture shows it.</param>
    public FieldPlan(string name, int number, float ring, bool withLandmark, bool isWide = false)
    {
        this.ring = ring;
        chance = new((ulong)number + 1);
        var sections = Sections(Resources.Load<string>($"fields/{name}.txt") ?? throw new InvalidDataException($"There is no fields/{name}.txt"));
        var areas = sections.FindAll(section => section.Heading == "area");
        List<DataLine> lines = [.. sections[0].Lines, .. areas.Count > 0 ? areas[number % areas.Count].Lines : []];

        foreach (var line in lines.Where(line => !line.Has("scatter")))
            Read(line);
        if (withLandmark)
        {
            Things.RemoveAll(thing => thing.At.Z < -4 && MathF.Abs(thing.At.X) < LandmarkWidth);
            foreach (var line in sections.Where(section => section.Heading == "landmark").SelectMany(section => section.Lines))
                Read(line);
        }
        if (ring > 0)
        {
            LeaveRoadFree(isWide);
            LeaveSidesFree();
        }
        foreach (var line in lines.Where(line => line.Has("scatter")))
            Scatter(line);
    }

    /// <summary>The court's paving, outline and inlay.</summary>
    public DataLine Floor { get; private set; } = DataLine.Parse("floor");

    /// <summary>Each is a middle (x, z) and two half axes.</summary>
    public List<Vector4> Pools { get; } = [];
    public List<FieldThing> Things { get; } = [];

    /// <summary>The first section has no heading and holds what all areas share.</summary>
    static List<(string Heading, List<DataLine> Lines)> Sections(string text)
    {
        List<(string Heading, List<DataLine> Lines)> sections = [("", [])];
        foreach (var line in DataLine.Read(text))
        {
            if (line.Words[0] is "area" or "landmark")
                sections.Add((line.Words[0], []));
            else
                sections[^1].Lines.Add(line);
        }
        return sections;
    }

    void Read(DataLine line)
    {
        if (line.Words[0] == "floor")
            Floor = line;
        else if (line.Words[0] == "pool")
            Pools.AddRange(line["at"]!.Select(DataLine.Numbers).Select(pool => new Vector4(pool[0], pool[1], pool[2], pool[3])));
        else
            Things.AddRange(FieldThing.Read(line));
    }

    /// <summary>
    /// From the court of a ring, the road leads on to the right of what stands behind it, and four or five walk there side by side. The rear rank of those who
    /// fight there stands before it. A wide picture also shows the next foes beside the heroes, and turns so that what stands near the road would come between:
    /// there all is so far aside that it leaves the picture before.
    /// </summary>
    void LeaveRoadFree(bool isWide)
    {
        const float behind = -4, room = 1.7f, besideFoes = -6.4f, farther = 1.4f;
        var aside = isWide ? 7.6f : .8f;
        for (var i = 0; i < Things.Count; i++)
            if (Things[i].At.Z < behind)
                Things[i] = Things[i] with { At = Things[i].At - new Vector3(aside, 0, 0) };
        for (var i = 0; i < Pools.Count; i++)
            if (Pools[i].Y < behind)
                Pools[i] = Pools[i] with { X = Pools[i].X - aside, Y = Pools[i].Y - farther };
        Things.RemoveAll(thing => Land.FromRoad(thing.At.X, thing.At.Z) < room || isWide && thing.At.Z < behind && thing.At.X > besideFoes);
        for (var i = 0; i < Things.Count; i++)
            if (Things[i].At is var at && at.Z < behind && at.X < -at.Z) // What stands beyond the road would come nearer to it.
                Things[i] = Things[i] with { At = at - new Vector3(0, 0, farther) };
    }

    /// <summary>Teams who fight on a ring are shown spread over the court and a step to each side of it.</summary>
    void LeaveSidesFree()
    {
        const float behind = -3.3f, near = 3.5f, far = 5.9f, aside = 1.3f;
        for (var i = 0; i < Things.Count; i++)
            if (Things[i].At is var at && at.Z > behind && MathF.Abs(at.X) is > near and < far)
                Things[i] = Things[i] with { At = at + new Vector3(MathF.CopySign(aside, at.X), 0, 0) };
    }

    /// <summary>Places things at random on free ground, or with <c>in=pool</c> on water. Every run gives the same places.</summary>
    void Scatter(DataLine line)
    {
        var left = (int)(line.Number("scatter", 0) * (ring > 0 ? 1.5f : 1));
        var least = line.Number("size", 1);
        var most = line.Number("size", least, 1);
        var aside = line.Number("aside", 0);
        for (var tries = left * 40; left > 0 && tries > 0; tries--)
        {
            var x = chance.Range(aside, 8.5f) * (chance.Value < .5f ? -1 : 1);
            var at = new Vector3(x, 0, ring > 0 ? chance.Range(-11f, 11) : chance.Range(-6.5f, 7.5f));
            if (!IsFree(at, aside > 0 ? BesideTall : BesideSmall) || (line.Has("in") ? ShoreDistance(at) > -.3f : ShoreDistance(at) < .2f))
                continue;
            Things.Add(new(line, at, chance.Range(least, most), chance.Range(0f, 360)));
            left--;
        }
    }

    /// <param name="room">How far what stands there already must be away.</param>
    bool IsFree(Vector3 at, float room)
    {
        var fromCourt = MathF.Min(at.Length, MathF.Max(MathF.Abs(at.X) + .7f, MathF.Abs(at.Z) + .2f));
        var onPath = ring > 0 ? Land.FromRoad(at.X, at.Z) < PathWidth : at.Z > 0 && MathF.Abs(at.X) < PathWidth;
        return fromCourt > CourtRadius && !onPath && Land.Holds(at.X, -at.Z, ring) && Things.TrueForAll(thing => (thing.At - at).Length > room);
    }

    /// <summary>
    /// Roughly how far the nearest pool is; negative within one. As the ground's painting shader has it, only a lake reaches across the
    /// path of a ring and into its next area.
    /// </summary>
    float ShoreDistance(Vector3 at)
    {
        const float lake = -8, toNextArea = 1.4f, diagonal = .7071f;
        var away = Pools
            .Where(pool => ring == 0 || (MathF.Abs(at.Z) - at.X) * (MathF.Abs(pool.Y) - pool.X) >= 0)
            .Select(pool => (new Vector2((at.X - pool.X) / pool.Z, (at.Z - pool.Y) / pool.W).Length - 1) * MathF.Min(pool.Z, pool.W))
            .Append(float.MaxValue).Min();
        return ring > 0 && away > lake ? MathF.Max(away, toNextArea - (ring - MathF.Abs(at.Z) - at.X) * diagonal) : away;
    }
}
