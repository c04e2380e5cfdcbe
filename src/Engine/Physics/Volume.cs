/*
 * Represents each shape as a turned box of half extents, grown on all sides by a radius: a box has
 * radius 0, a capsule only a half height, a sphere no extents. Overlap is tested first by bounding
 * boxes and then by Simplex, which calls Farthest. Rays take the box path or combine two spheres
 * and a tube. The ray's direction must have length 1.
 */
namespace Engine;

/// <summary>A collider's shape in world space: a box, an upright capsule or a sphere.</summary>
readonly struct Volume
{
    readonly Vector3 right, up, away, half;
    readonly float radius;

    public Volume(Vector3 center, Quaternion rotation, Vector3 half, float radius)
    {
        (Center, this.half, this.radius) = (center, half, radius);
        right = rotation * Vector3.Right;
        up = rotation * Vector3.Up;
        away = rotation * Vector3.Forward;
        // Adds up what each turned half extent covers on a world axis. A box with halves of 1,
        // turned 45° around Y, reaches about 1.41 on X and Z.
        Reach = new(
            MathF.Abs(right.X) * half.X + MathF.Abs(up.X) * half.Y + MathF.Abs(away.X) * half.Z + radius,
            MathF.Abs(right.Y) * half.X + MathF.Abs(up.Y) * half.Y + MathF.Abs(away.Y) * half.Z + radius,
            MathF.Abs(right.Z) * half.X + MathF.Abs(up.Z) * half.Y + MathF.Abs(away.Z) * half.Z + radius);
    }

    public Vector3 Center { get; }

    /// <summary>Half the size of the axis-aligned bounding box.</summary>
    public Vector3 Reach { get; }

    public bool MayTouch(in Volume other)
    {
        Vector3 way = other.Center - Center, reach = Reach + other.Reach;
        // A gap on one world axis is enough to rule out contact; bounds that just meet still pass.
        return MathF.Abs(way.X) <= reach.X && MathF.Abs(way.Y) <= reach.Y && MathF.Abs(way.Z) <= reach.Z;
    }

    public bool Touches(in Volume other) => MayTouch(other) && Simplex.Touch(this, other);

    /// <summary>The outermost point in a direction.</summary>
    public Vector3 Farthest(Vector3 direction)
    {
        var point = Center
            + right * MathF.CopySign(half.X, Vector3.Dot(right, direction))
            + up * MathF.CopySign(half.Y, Vector3.Dot(up, direction))
            + away * MathF.CopySign(half.Z, Vector3.Dot(away, direction));
        // The direction may have any length except zero, hence the division.
        return radius == 0 ? point : point + direction * (radius / direction.Length);
    }

    /// <summary>Finds where a ray enters and the surface normal there. A ray that starts inside does not hit.</summary>
    public bool Cast(Vector3 origin, Vector3 direction, out float distance, out Vector3 normal)
    {
        // Without a radius the round formulas would divide by zero in the normal.
        if (radius == 0)
            return CastBox(origin - Center, direction, out distance, out normal);

        distance = float.PositiveInfinity;
        var tip = up * half.Y;
        // The single | makes all three parts run, so that the distance ends as the nearest. If the
        // start is inside any part, the whole capsule is missed.
        if (!CastSphere(origin - Center - tip, direction, ref distance) | !CastSphere(origin - Center + tip, direction, ref distance)
            | !CastTube(origin - Center, direction, ref distance))
            distance = float.PositiveInfinity;
        var point = origin + direction * distance - Center;
        // Points away from the nearest spot on the core line. With half.Y = .5, a hit at height .8
        // is measured from .5, the centre of the cap. The normal means nothing on a miss.
        normal = (point - up * Math.Clamp(Vector3.Dot(point, up), -half.Y, half.Y)) / radius;
        return distance < float.PositiveInfinity;
    }

    /// <summary>
    /// The ray is inside the box while it is between all three pairs of faces: from the latest
    /// entry to the earliest exit.
    /// </summary>
    bool CastBox(Vector3 from, Vector3 direction, out float distance, out Vector3 normal)
    {
        float enters = float.NegativeInfinity, leaves = float.PositiveInfinity;
        normal = default;
        var hits = Side(right, half.X, ref normal) && Side(up, half.Y, ref normal) && Side(away, half.Z, ref normal);
        distance = enters;
        // A negative entry means that the ray starts inside or that the box lies behind it.
        return hits && enters >= 0 && enters <= leaves;

        bool Side(Vector3 axis, float size, ref Vector3 normal)
        {
            float start = Vector3.Dot(axis, from), speed = Vector3.Dot(axis, direction);
            // A ray parallel to these faces never crosses them, so it must already run between
            // them.
            if (MathF.Abs(speed) < 1e-9f)
                return MathF.Abs(start) <= size;
            // From start -3 at speed 1 with size 1, the ray enters at (-1 + 3) / 1 = 2 and leaves
            // at 4.
            var first = (-MathF.CopySign(size, speed) - start) / speed;
            // The face entered last is the one that is hit, so it supplies the normal.
            if (first > enters)
                (enters, normal) = (first, axis * -MathF.Sign(speed));
            leaves = MathF.Min(leaves, (MathF.CopySign(size, speed) - start) / speed);
            return true;
        }
    }

    /// <summary>False when the ray starts inside.</summary>
    bool CastSphere(Vector3 from, Vector3 direction, ref float distance)
    {
        var along = Vector3.Dot(from, direction);
        var outside = from.LengthSquared - radius * radius;
        var root = along * along - outside;
        // Takes the nearer root. From 3 units away, heading straight at a radius of 1, along is
        // -3, outside 8 and root 1, so the distance is 3 - 1 = 2.
        if (outside > 0 && along < 0 && root >= 0)
            distance = MathF.Min(distance, -along - MathF.Sqrt(root));
        return outside > 0;
    }

    /// <summary>The capsule's round side between its caps. False when the ray starts inside.</summary>
    bool CastTube(Vector3 from, Vector3 direction, ref float distance)
    {
        float height = Vector3.Dot(from, up), climb = Vector3.Dot(direction, up);
        // Removing the part along the axis leaves a ray against a circle.
        Vector3 flatFrom = from - up * height, flat = direction - up * climb;
        var speed = flat.LengthSquared;
        var along = Vector3.Dot(flatFrom, flat);
        var outside = flatFrom.LengthSquared - radius * radius;
        // Within the endless tube but above or below the core, the ray can enter only through a
        // cap.
        if (outside <= 0)
            return MathF.Abs(height) > half.Y;
        var root = along * along - speed * outside;
        // A negative along also means that speed is not zero. Entries beyond the core's ends are
        // left to the caps.
        if (along < 0 && root >= 0 && (-along - MathF.Sqrt(root)) / speed is var enters && MathF.Abs(height + climb * enters) <= half.Y)
            distance = MathF.Min(distance, enters);
        return true;
    }
}
