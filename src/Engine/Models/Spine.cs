namespace Engine;

/// <summary>
/// Bends a body that leans as a whole: feet and skirts stay nearly upright while waist and chest follow one after the other, until the chest leans as far as
/// was asked. Who lies down is straight.
/// </summary>
readonly struct Spine
{
    /// <summary>The parts of the lean that the ground, the hips and the hanging legs and skirts take.</summary>
    const float Foot = .12f, Waist = .42f, Skirt = .16f;

    /// <summary>Degrees from which on a body straightens while it falls, and at which it is straight.</summary>
    const float Falls = 60, Lies = 80;

    static readonly float[] shares = Shares();
    readonly Vector3 axis;
    readonly float angle;

    /// <param name="whole">How the whole body is turned.</param>
    /// <param name="isStiff">Whether it doesn't bend at all.</param>
    public Spine(Quaternion whole, bool isStiff)
    {
        if (isStiff)
            return;
        var up = whole * Vector3.Up;
        axis = Vector3.Cross(Vector3.Up, up);
        angle = MathF.Atan2(axis.Length, up.Y) / Maths.ToRadians;
        angle *= 1 - Maths.Step(Falls, Lies, angle);
    }

    /// <summary>What is added to the turn of a node, in the figure's space.</summary>
    public Quaternion this[int node] => shares[node] == 0 || angle == 0 ? Quaternion.Identity : Quaternion.Around(axis, angle * shares[node]);

    public static bool Bends(int node) => shares[node] != 0;

    static float[] Shares()
    {
        var skeleton = Skeleton.Figure;
        var shares = new float[skeleton.Count];
        shares[0] = Foot - 1;
        shares[skeleton.Find("hips")] = Waist - Foot;
        shares[skeleton.Find("chest")] = 1 - Waist;
        foreach (var hanging in (ReadOnlySpan<string>)["hem", "legR", "legL"])
            shares[skeleton.Find(hanging)] = Skirt - Waist;
        return shares;
    }
}
