namespace Engine;

/// <summary>
/// Lets the things of one area of a field sink into the ground while they stand between the viewer and a fighter, before all of them, or where they
/// would peer out from behind something. Half transparent, they would look unfinished.
/// </summary>
sealed class ClearSight(Scenery scenery)
{
    /// <summary>Seconds in which a thing sinks, and in which it rises again.</summary>
    const float Leaving = .3f, Returning = .6f;

    /// <summary>
    /// Seconds for which it stays away when nothing more speaks against it. While fighters run about, it would otherwise move up and down
    /// all the time.
    /// </summary>
    const float Staying = 4;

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

    /// <summary>How high things are that would peer out from behind a control. Lower ones are part of the ground, and taller ones of the view.</summary>
    const float LeastPeering = .25f, MostPeering = 1.8f;

    /// <summary>The share of the picture that such things keep between themselves and a control.</summary>
    const float Gap = .008f;

    /// <summary>The length of a shadow on the ground for a height of 1.</summary>
    const float Slant = .5f;

    /// <summary>How far beyond it the ground still grows lighter where it is taken away.</summary>
    const float Soft = 1.6f;

    /// <summary>A camera that moves farther than this between two pictures shows a new scene, in which nothing may still be sinking.</summary>
    const float Cut = 1.5f;

    readonly Thing[] things = [.. FindThings(scenery)];

    /// <summary>How far each of the things has sunk, from 0 to 1.</summary>
    readonly float[] gone = new float[scenery.Depths.Length];

    /// <summary>For how many seconds each of them will still stay away.</summary>
    readonly float[] stays = new float[scenery.Depths.Length];

    /// <summary>Where fighters on far courts are drawn, lower than they stand, because the land bends down there.</summary>
    readonly List<(Vector3 At, float Size)> fallen = [];

    Vector3 seenFrom;

    /// <summary>Whether anything has sunk or comes back.</summary>
    public bool IsFading => scenery.Fading.Count > 0;

    /// <param name="field">Tells whom the player has to see, and what covers the picture.</param>
    /// <param name="all">The sights of all areas, whose tall things may stand before the onlookers of this one.</param>
    public void Clear(Camera camera, Field field, List<ClearSight> all, Ground ground, float seconds)
    {
        var (fighters, waiting, covered) = (field.Fighters, field.Waiting, field.Covered);
        var eye = camera.Place;
        var ahead = (eye.Forward with { Y = 0 }).Normalized;
        var foremost = fighters.Select(fighter => Vector3.Dot(fighter.At, ahead)).DefaultIfEmpty(float.NegativeInfinity).Min();
        var depths = scenery.Depths;
        var shadows = scenery.PaintedShadows(Lighting.ShadowSun);
        fallen.Clear();
        foreach (var (at, size) in fighters)
            if (Lowered(at, eye) is var drawn && drawn.Y < at.Y)
                fallen.Add((drawn, size));
        scenery.Fading.Clear();
        if ((eye.Position - seenFrom).Length > Cut)
            seconds = Staying + Returning;
        seenFrom = eye.Position;
        foreach (ref readonly var thing in things.AsSpan())
        {
            ref var part = ref gone[thing.Number];
            ref var stay = ref stays[thing.Number];
            var isInTheWay = (field.Ring > 0 || field.IsCalm) && Hides(thing, part > 0 ? Room : 0) || field.Sign is { } sign && Cuts(thing, sign.Middle, sign.Radius);
            // While the winners are shown, a place that put itself together again would draw the eye from them.
            var wouldDrawTheEye = field.IsCalm && part > 0 && !isInTheWay && IsSeen(thing);
            stay = isInTheWay || wouldDrawTheEye ? Staying : field.IsCalm ? 0 : stay - seconds;
            part = Maths.MoveTowards(part, stay > 0 ? 1 : 0, seconds / (stay > 0 ? Leaving : Returning));
            depths[thing.Number] = part < 1 ? Maths.Step(0, 1, part) * (thing.Middle.Y + thing.Half.Y) : Scenery.Away;
            if (part == 0)
                continue;
            var at = scenery.Place.ToLocal(thing.Middle);
            var shadow = shadows.Point(new(-at.X, at.Y, -at.Z));
            var reach = MathF.Max(thing.Half.X, thing.Half.Z) + thing.Half.Y * Slant;
            scenery.Fading.Add((thing.Start, thing.Corners, part, new(shadow.X - reach, shadow.Z - reach, reach * 2, reach * 2)));
            if (camera.WorldToViewport(shadow).Z > 0 && MathF.Abs(camera.Excess(shadow, 0)) < reach + Soft)
                ground.TakeShadow(shadow, reach, part);
        }

        bool IsSeen(in Thing thing)
        {
            const float margin = .1f;
            var at = camera.WorldToViewport(thing.Middle);
            return at.Z > 0 && at.X is > -margin and < 1 + margin && at.Y is > -margin and < 1 + margin;
        }

        // Walls and halls are the place itself. They stand far enough behind.
        bool Cuts(in Thing thing, Vector3 middle, float radius)
        {
            const float broadest = 1.5f;
            if (thing.Middle.Y + thing.Half.Y < Low || MathF.Max(thing.Half.X, thing.Half.Z) > broadest)
                return false;
            var (front, back) = (eye.DirectionToLocal(thing.Middle - eye.Position), eye.DirectionToLocal(middle - eye.Position));
            var nearest = front.Z - thing.Reach(eye.Forward);
            return nearest > 0 && nearest < back.Z
                && MathF.Abs(front.X / front.Z - back.X / back.Z) < thing.Reach(eye.Right) / front.Z + radius / back.Z
                && MathF.Abs(front.Y / front.Z - back.Y / back.Z) < thing.Reach(eye.Up) / front.Z + radius / back.Z;
        }

        bool Hides(in Thing thing, float more)
        {
            var height = thing.Middle.Y + thing.Half.Y;
            if (height < Lowest)
                return false;
            var depth = Vector3.Dot(thing.Middle, ahead);
            if (field.Ring == 0)
                return HidesAny(thing, fighters); // Its onlookers and banners are arranged for this view.
            if (height > Low && depth < foremost + more || Peers(thing, more))
                return true;
            if (height > Low && waiting.Count > 0 && HidesWaiting(thing with { Middle = Lowered(thing.Middle, eye) }))
                return true;
            return HidesAny(thing, fighters) || fallen.Count > 0 && HidesAny(thing with { Middle = Lowered(thing.Middle, eye) }, fallen);

            bool HidesWaiting(in Thing thing)
            {
                foreach (var (at, size) in waiting)
                    if (Vector3.Dot(at, ahead) > depth && Covers(thing, eye, Lowered(at, eye), size, more))
                        return true;
                return false;
            }

            bool HidesAny(in Thing thing, List<(Vector3 At, float Size)> fighters)
            {
                foreach (var (at, size) in fighters)
                    if (Vector3.Dot(at, ahead) - depth is var before && before > (field.Ring > 0 ? -Passing : 0) && Covers(thing, eye, height < Low ? at - ahead * (Ring * size) : at, size, Room + more + MathF.Abs(before) * RoomAhead))
                        return true;
                return false;
            }
        }

        bool Peers(in Thing thing, float more)
        {
            if (thing.Half.Y * 2 is < LeastPeering or > MostPeering)
                return false;
            var middle = Lowered(thing.Middle, eye);
            var seen = camera.WorldToViewport(middle);
            if (seen.Z <= 0 || seen.X is < -.5f or > 1.5f)
                return false;
            var perUnit = 1 / (2 * MathF.Tan(camera.FieldOfView / 2 * Maths.ToRadians) * seen.Z);
            var (aside, upwards) = ((thing.Reach(eye.Right) + more) * perUnit * App.Height / App.Width + Gap, (thing.Reach(eye.Up) + more) * perUnit + Gap);
            var room = new Rect(seen.X - aside, seen.Y - upwards, aside * 2, upwards * 2);
            foreach (var area in covered)
                if (area.Overlaps(room))
                    return true;
            // Half a person at the picture's edge, or a head over a treetop or a fighter, is worse than nobody.
            if (!thing.IsOnlooker)
                return false;
            if (room.X < 0 || room.Right > 1)
                return true;
            foreach (var (at, size) in fighters)
                if (Vector3.Dot(at - thing.Middle, ahead) < 0 && Covers(thing with { Middle = middle }, eye, at, size, more))
                    return true;
            foreach (var sight in all)
                if (sight.StandsBefore(middle, thing, eye, more))
                    return true;
            return false;
        }
    }

    /// <summary>Where something is drawn, because the land bends down far off.</summary>
    static Vector3 Lowered(Vector3 at, Place eye) => at - Vector3.Up * Land.Fallen(at, eye.Position, Lighting.Crest);

    /// <summary>
    /// Whether one of the tall things hides part of an onlooker, or another onlooker does. Two who stand far apart would look like one being, such as a
    /// man with the legs of a bird. Of those who stand together, one may hide up to half of the other.
    /// </summary>
    bool StandsBefore(Vector3 at, in Thing onlooker, Place eye, float more)
    {
        const float dense = .8f, together = 1.5f, half = .5f;
        var seen = eye.DirectionToLocal(at - eye.Position);
        foreach (ref readonly var thing in things.AsSpan())
            if ((thing.Half.Y * 2 > MostPeering || thing.IsOnlooker) && gone[thing.Number] < 1)
            {
                var front = eye.DirectionToLocal(thing.Middle - eye.Position);
                var (before, behind) = thing.IsOnlooker && Vector3.Distance(thing.Middle, onlooker.Middle) < together ? (half, half) : (dense, 1);
                if (front.Z <= 0 || front.Z >= seen.Z
                    || MathF.Abs(front.X / front.Z - seen.X / seen.Z) >= before * thing.Reach(eye.Right) / front.Z + (behind * onlooker.Reach(eye.Right) + more) / seen.Z)
                    continue;
                front = eye.DirectionToLocal(Lowered(thing.Middle, eye) - eye.Position);
                if (MathF.Abs(front.Y / front.Z - seen.Y / seen.Z) < before * thing.Reach(eye.Up) / front.Z + (behind * onlooker.Reach(eye.Up) + more) / seen.Z)
                    return true;
            }
        return false;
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
            var isOnlooker = vertices[corners[start]].FirstNode is >= Scenery.Onlookers and < Scenery.Rolling;
            yield return Thing.Round(number, start, isOnlooker, [.. corners[start..end].Select(corner => scenery.Place.ToWorld(vertices[corner].Position))]);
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
    readonly record struct Thing(int Number, int Start, int Corners, bool IsOnlooker, Vector3 Middle, Vector3 Half)
    {
        public static Thing Round(int number, int start, bool isOnlooker, Vector3[] points)
        {
            Vector3 least = new(points.Min(static at => at.X), points.Min(static at => at.Y), points.Min(static at => at.Z));
            Vector3 most = new(points.Max(static at => at.X), points.Max(static at => at.Y), points.Max(static at => at.Z));
            return new(number, start, points.Length, isOnlooker, (least + most) / 2, (most - least) / 2);
        }

        /// <summary>How far it reaches from its middle in a direction.</summary>
        public float Reach(Vector3 way) => MathF.Abs(way.X) * Half.X + MathF.Abs(way.Y) * Half.Y + MathF.Abs(way.Z) * Half.Z;
    }
}
