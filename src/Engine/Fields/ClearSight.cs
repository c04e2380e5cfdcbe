namespace Engine;

/// <summary>
/// Lets the things of one area of a field fade away with their shadows while they stand between the viewer and a fighter, or before all of them.
/// </summary>
sealed class ClearSight(Scenery scenery)
{
    /// <summary>Seconds in which a thing fades away, and in which it comes back.</summary>
    const float Leaving = .12f, Returning = .3f;

    /// <summary>Half the width of a fighter of size 1, and his height with the bar over his head.</summary>
    const float HalfWidth = .55f, Height = 1.9f;

    /// <summary>Things up to this height may stand before the fighters, and up to the second one at their feet.</summary>
    const float Low = .5f, Lowest = .05f;

    /// <summary>The size of the ring round the feet of a fighter of size 1. Nothing lies on it.</summary>
    const float Ring = .65f;

    /// <summary>
    /// Things make room before they hide anybody, because the view turns: by this width, and by this share of their distance to him.
    /// </summary>
    const float Room = .15f, RoomAhead = .35f;

    /// <summary>How far ahead of a fighter they do so, because he may walk past or through them.</summary>
    const float Passing = 1;

    /// <summary>A camera that moves farther than this between two pictures shows a new scene, in which nothing may still be fading.</summary>
    const float Cut = 1.5f;

    readonly Thing[] things = [.. FindThings(scenery)];

    /// <summary>How far each of the things has faded, from 0 to 1.</summary>
    readonly float[] gone = new float[scenery.Depths.Length];

    /// <summary>Where fighters on far courts are drawn, lower than they stand, because the land bends down there.</summary>
    readonly List<(Vector3 At, float Size)> fallen = [];

    Vector3 seenFrom;

    public void Clear(Place eye, List<(Vector3 At, float Size)> fighters, float seconds)
    {
        var ahead = (eye.Forward with { Y = 0 }).Normalized;
        var foremost = fighters.Select(fighter => Vector3.Dot(fighter.At, ahead)).DefaultIfEmpty(float.NegativeInfinity).Min();
        var depths = scenery.Depths;
        fallen.Clear();
        foreach (var (at, size) in fighters)
            if (Lowered(at) is var drawn && drawn.Y < at.Y)
                fallen.Add((drawn, size));
        scenery.Fading.Clear();
        if ((eye.Position - seenFrom).Length > Cut)
            seconds = Returning;
        seenFrom = eye.Position;
        foreach (ref readonly var thing in things.AsSpan())
        {
            ref var part = ref gone[thing.Number];
            var hides = Hides(thing, part > 0 ? Room : 0);
            part = Maths.MoveTowards(part, hides ? 1 : 0, seconds / (hides ? Leaving : Returning));
            depths[thing.Number] = part > 0 ? Scenery.Away : 0;
            if (part > 0)
                scenery.Fading.Add((thing.Start, thing.Corners, part));
        }

        bool Hides(in Thing thing, float more)
        {
            var height = thing.Middle.Y + thing.Half.Y;
            if (height < Lowest)
                return false;
            var depth = Vector3.Dot(thing.Middle, ahead);
            if (height > Low && depth < foremost + more)
                return true;
            return HidesAny(thing, fighters) || fallen.Count > 0 && HidesAny(thing with { Middle = Lowered(thing.Middle) }, fallen);

            bool HidesAny(in Thing thing, List<(Vector3 At, float Size)> fighters)
            {
                foreach (var (at, size) in fighters)
                    if (Vector3.Dot(at, ahead) - depth is > -Passing and var before && Covers(thing, eye, height < Low ? at - ahead * (Ring * size) : at, size, Room + more + MathF.Abs(before) * RoomAhead))
                        return true;
                return false;
            }
        }

        Vector3 Lowered(Vector3 at) => at - Vector3.Up * Land.Fallen(at, eye.Position, Lighting.Crest);
    }

    /// <summary>The corners of a thing lie together.</summary>
    static IEnumerable<Thing> FindThings(Scenery scenery)
    {
        var mesh = scenery.Things!;
        var (vertices, corners) = (mesh.Vertices.ToArray(), mesh.Indices.ToArray());
        for (int start = 0, end; start < corners.Length; start = end)
        {
            var number = Scenery.ThingOf(vertices[corners[start]]);
            for (end = start; end < corners.Length && Scenery.ThingOf(vertices[corners[end]]) == number;)
                end++;
            yield return Thing.Round(number, start, [.. corners[start..end].Select(corner => scenery.Place.ToWorld(vertices[corner].Position))]);
        }
    }

    /// <summary>Whether a thing and a fighter overlap in the picture.</summary>
    static bool Covers(in Thing thing, Place eye, Vector3 at, float size, float room)
    {
        var front = eye.DirectionToLocal(thing.Middle - eye.Position);
        var back = eye.DirectionToLocal(at + Vector3.Up * (Height * size / 2) - eye.Position);
        return front.Z > 0 && back.Z > 0
            && MathF.Abs(front.X / front.Z - back.X / back.Z) < thing.Reach(eye.Right) / front.Z + (HalfWidth * size + room) / back.Z
            && MathF.Abs(front.Y / front.Z - back.Y / back.Z) < thing.Reach(eye.Up) / front.Z + Height * size / 2 / back.Z;
    }

    /// <summary>Which corners of the mesh a thing has, and the box round it, as its middle and half of its measures.</summary>
    readonly record struct Thing(int Number, int Start, int Corners, Vector3 Middle, Vector3 Half)
    {
        public static Thing Round(int number, int start, Vector3[] points)
        {
            Vector3 least = new(points.Min(static at => at.X), points.Min(static at => at.Y), points.Min(static at => at.Z));
            Vector3 most = new(points.Max(static at => at.X), points.Max(static at => at.Y), points.Max(static at => at.Z));
            return new(number, start, points.Length, (least + most) / 2, (most - least) / 2);
        }

        /// <summary>How far it reaches from its middle in a direction.</summary>
        public float Reach(Vector3 way) => MathF.Abs(way.X) * Half.X + MathF.Abs(way.Y) * Half.Y + MathF.Abs(way.Z) * Half.Z;
    }
}
