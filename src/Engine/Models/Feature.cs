namespace Engine;

/// <summary>A part of the face, such as a brow or one of the mouths. Expressions stretch, turn, move and hide it.</summary>
sealed class Feature
{
    readonly Vector3 middle;
    readonly Quaternion turn;
    readonly Matrix toMiddle;

    /// <summary>How far it moves when the figure looks aside, up or down.</summary>
    readonly float glance;

    /// <summary>How many degrees aside it reaches on the head. 0 for what keeps its place on a head that is seen from the side.</summary>
    readonly float reach;

    public Feature(DataLine line)
    {
        Name = line.Words[1];
        var at = DataLine.Numbers(line.Text("at")!);
        var (on, above) = (HeadSurface.Point(at[0], at[1], 0), HeadSurface.Point(at[0], at[1], 1));
        middle = new(-on.X, on.Y, on.Z);
        turn = Quaternion.Looking(new(on.X - above.X, above.Y - on.Y, above.Z - on.Z));
        toMiddle = Matrix.Of(Quaternion.Inverse(turn) * -middle, Quaternion.Inverse(turn), Vector3.One);
        glance = line.Number("glance", 0);
        reach = line.Number("reach", 0);
        InBlink = line.Words.Contains("closes") ? 0 : line.Words.Contains("closed") ? 1 : null;
    }

    /// <summary>Left and right ones end with L and R.</summary>
    public string Name { get; }
    public bool Glances => glance > 0;

    /// <summary>Its height while the eyes blink: an open eye vanishes, a closed one appears, and others don't change.</summary>
    public float? InBlink { get; }

    /// <summary>By how many degrees it would reach over the outline of a head that is seen from so many degrees aside.</summary>
    public float Beyond(float viewer)
    {
        const float whole = 68, most = 24;
        return reach == 0 || middle.X * viewer > 0 ? 0 : Math.Clamp(reach + MathF.Abs(viewer) - whole, 0, most);
    }

    /// <summary>Whether it is the far one of two on a head that is seen in profile, which shows only the near one.</summary>
    public bool IsAway(float viewer) => reach > 0 && middle.X * viewer < 0 && Profile(viewer) > .4f; // Thinner, it would look like a splinter.

    /// <summary>How nearly a head is seen in profile, from 0 to 1.</summary>
    static float Profile(float viewer) => Maths.Step(46, 56, MathF.Abs(viewer));

    /// <param name="shape">See <see cref="FacialExpression"/>.</param>
    /// <param name="gaze">Where the figure looks: from -1 to its left and down to 1 to its right and up.</param>
    /// <param name="viewer">From how many degrees aside the head is seen. What would reach over its outline moves inwards and stays a whole shape.</param>
    public Matrix At(Vector4 shape, Vector2 gaze, float viewer)
    {
        const float lift = .012f, flattest = .3f, upwards = .9f, inwards = .7f, narrower = .014f, sunk = .05f;
        // The head is round: what shrinks must also grow flatter, or its edges would sink into the skin.
        var flat = Math.Clamp(shape.Y * shape.Y, flattest, 1);
        var tilt = middle.X < 0 ? -shape.Z : shape.Z;
        var beyond = Beyond(viewer);
        var width = middle.X == 0 ? shape.X : shape.X * (1 - beyond * narrower) * (1 - (beyond > 0 ? Profile(viewer) : 0));
        var placed = Matrix.Of(middle + turn * new Vector3(gaze.X * glance, shape.W + gaze.Y * upwards * glance, (1 - flat) * lift),
            turn * Quaternion.FromAngles(0, 0, tilt), new(width, shape.Y, flat)) * toMiddle;
        if (beyond == 0)
            return placed;
        // Where both eyes are one feature, the far one sinks into the head.
        var aside = middle.X == 0 ? MathF.CopySign(sunk * Profile(viewer), viewer) : 0;
        return Matrix.Of(new(aside, 0, 0), Quaternion.FromAngles(0, MathF.CopySign(beyond * inwards, viewer), 0), Vector3.One) * placed;
    }
}
