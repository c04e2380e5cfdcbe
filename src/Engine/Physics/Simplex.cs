/*
 * Decides whether two convex volumes overlap, using only their farthest points. Touch asks for a
 * corner of the difference in the direction of the origin, and Surrounds adds it, drops the points
 * that no longer help and sets the next direction through Line or Triangle. The newest point is
 * always a.
 */
namespace Engine;

/// <summary>
/// Up to four points of the Minkowski difference of two volumes (GJK). The volumes touch if the difference contains the origin.
/// </summary>
ref struct Simplex
{
    Vector3 a, b, c, d, towards;
    int count;

    public static bool Touch(in Volume one, in Volume other)
    {
        var simplex = new Simplex { towards = other.Center - one.Center };
        for (var tries = 0; tries < 32; tries++)
        {
            // The origin lies on the simplex, which counts as touching. Farthest also could not
            // divide by a zero length.
            if (simplex.towards.LengthSquared < 1e-12f)
                return true;
            var corner = one.Farthest(simplex.towards) - other.Farthest(-simplex.towards);
            // Even the farthest corner falls short of the origin, so a gap separates the volumes.
            if (Vector3.Dot(corner, simplex.towards) < 0)
                return false;
            if (simplex.Surrounds(corner))
                return true;
        }
        // Undecided after 32 corners counts as touching.
        return true;
    }

    /// <summary>Adds a point, keeps those nearest the origin and returns whether the simplex encloses it.</summary>
    bool Surrounds(Vector3 corner)
    {
        (d, c, b, a) = (c, b, a, corner);
        switch (++count)
        {
            case 1:
                towards = -a;
                return false;
            case 2:
                Line();
                return false;
            case 3:
                Triangle();
                return false;
        }
        Vector3 ab = b - a, ac = c - a, ad = d - a;
        // The winding from Triangle makes these three faces point outward. The fourth, bcd, needs
        // no test, because a was sought on its origin side.
        if (Vector3.Dot(Vector3.Cross(ab, ac), a) < 0)
            Triangle();
        else if (Vector3.Dot(Vector3.Cross(ac, ad), a) < 0)
        {
            (b, c) = (c, d);
            Triangle();
        }
        else if (Vector3.Dot(Vector3.Cross(ad, ab), a) < 0)
        {
            (b, c) = (d, b);
            Triangle();
        }
        else
            return true;
        return false;
    }

    void Line()
    {
        // With a = (1, 1, 0) and b = (-1, 1, 0) the origin lies beside the segment, and the
        // direction becomes (0, -4, 0).
        var ab = b - a;
        if (Vector3.Dot(ab, a) < 0)
            (towards, count) = (Vector3.Cross(Vector3.Cross(a, ab), ab), 2);
        else
            (towards, count) = (-a, 1);
    }

    void Triangle()
    {
        Vector3 ab = b - a, ac = c - a, face = Vector3.Cross(ab, ac);
        if (Vector3.Dot(Vector3.Cross(face, ac), a) < 0)
        {
            if (Vector3.Dot(ac, a) < 0)
                b = c;
            Line();
        }
        else if (Vector3.Dot(Vector3.Cross(ab, face), a) < 0)
            Line();
        else
        {
            count = 3;
            // Orders b and c so that the face points to the origin, as the test of four points
            // requires.
            if (Vector3.Dot(face, a) < 0)
                towards = face;
            else
                (b, c, towards) = (c, b, -face);
        }
    }
}
