/*
 * Lays flat locks of hair over the head and, in fine models, a shade on the face beneath them.
 * Strand samples OnStrand's curve at five points and hands them to Tube; ShadeBelow then follows
 * the same curve and strandWidths, so shade and hair keep matching outlines. Locks and Dyed serve
 * other shapes that are hair, such as balls and shells.
 */
namespace Engine;

// Builds the locks of hair and the fringe.
sealed partial class ModelBuilder
{
    /// <summary>
    /// Pairs of across and up from root to tip. Strand scales only the first by its width; the lone
    /// 0 counts for both, so the tip closes.
    /// </summary>
    static readonly float[][] strandWidths = [[.5f, .012f], [1, .024f], [.85f, .022f], [.45f, .014f], [0]];

    /// <summary>The locks of a shape that is hair; null for anything else.</summary>
    Locks? Locks() => Value("locks") is [var count, var depth] ? new(int.Parse(count), DataLine.Number(depth), mesh.Vertices.Count, IsFine) : null;

    Func<float, float, Color>? Dyed(Locks? locks) => locks is null ? null : (u, v) => locks.Dye(paint.At(u, v), (int)MathF.Round(u * locks.Columns));

    /// <summary>A flat lock of hair over the head.</summary>
    void Strand(Palette palette)
    {
        float width = Number("w", .06f), lift = Number("lift", .012f) + .04f;
        var path = new Vector3[5];
        for (var i = 0; i < path.Length; i++)
        {
            var t = i / 4f;
            var (yaw, pitch) = OnStrand(t);
            // With the default lift of .052 in all, the strand rises to about .063 halfway and
            // sinks to .031 at its tip.
            path[i] = HeadSurface.Point(yaw, pitch, lift + .016f * MathF.Sin(t * 3.1f) - .022f * t * t);
        }
        var (from, to) = (Numbers("from"), Numbers("to"));
        var outwards = HeadSurface.Point((from[0] + to[0]) / 2, (from[1] + to[1]) / 2, 0) - HeadSurface.Middle;
        Tube(path, Array.ConvertAll(strandWidths, row => row is [var across, var up] ? [across * width, up] : row), 1, outwards.Normalized);
        if (IsFine)
            ShadeBelow(width, palette.Find("skin>b04830:.34"));
    }

    /// <summary>Yaw and pitch on the head along the current strand.</summary>
    (float Yaw, float Pitch) OnStrand(float t)
    {
        var (from, to) = (Numbers("from"), Numbers("to"));
        // Halfway, yaw has covered 57% of its way but pitch only 45%, so the strand sweeps
        // sideways before it falls.
        return (Maths.Blend(from[0], to[0], MathF.Pow(t, .8f)), Maths.Blend(from[1], to[1], MathF.Pow(t, 1.15f)));
    }

    /// <summary>The shade that a strand throws on the face, below eyes and brows.</summary>
    void ShadeBelow(float width, Color color)
    {
        const int rows = 6, columns = 4;
        const float lift = .0045f, drop = 5, faceGlow = .3f, hidden = .12f; // Near its root it lies under other hair.
        // Add reads these fields. Build doesn't reset paint between a strand and its mirrored
        // twin, which would otherwise take the shade's colour.
        var kept = (paint, stuff, gloss, glow, lineWidth);
        (paint, stuff, gloss, glow, lineWidth) = (new Paint(color), Stuff.Plain, 0, faceGlow, 0);
        var start = mesh.Count;
        for (var row = 0; row <= rows; row++)
        {
            var t = Maths.Blend(hidden, 1, row / (float)rows);
            var ((yaw, pitch), (nextYaw, nextPitch)) = (OnStrand(t), OnStrand(t + .02f));
            // At right angles to the strand's course, with the width turned from a length into
            // degrees on the head.
            var side = new Vector3(pitch - nextPitch, nextYaw - yaw).Normalized * (Along(strandWidths, t, 0) * width / (HeadSurface.Radius * Maths.ToRadians));
            for (var column = 0; column <= columns; column++)
            {
                var aside = 2f * column / columns - 1;
                Add(HeadSurface.Point(yaw + aside * side.X, pitch + aside * side.Y - drop, lift), color, 0);
            }
        }
        for (var row = 0; row < rows; row++)
            for (var a = start + row * (columns + 1); a < start + row * (columns + 1) + columns; a++)
                mesh.Quad(a, a + 1, a + columns + 2, a + columns + 1);
        var (middle, front) = (OnStrand(.5f), .55f);
        // Bypasses Close, so the strand's own crease, bend and covered values don't apply to the
        // shade.
        mesh.Finish(placing.Direction(HeadSurface.Point(middle.Yaw, middle.Pitch, 1) - HeadSurface.Middle), 80, front, 2, null);
        (paint, stuff, gloss, glow, lineWidth) = kept;
    }
}
