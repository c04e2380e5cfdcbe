namespace Engine;

/// <summary>Lets a node that hangs loosely swing in the air and stay behind when the body leans or moves.</summary>
sealed class Swing
{
    readonly int node;
    readonly Vector3 rest, size, speed, start;
    readonly float share, dragged;
    readonly int[] leaning = [];

    public Swing(Skeleton skeleton, DataLine line)
    {
        node = skeleton.Find(line.Words[1]);
        rest = Of(line, 0);
        size = Of(line, 1);
        speed = Of(line, 2);
        start = Of(line, 3);
        dragged = line.Number("drag", 0);
        if (line["lean"] is { } lean)
            (share, leaning) = (DataLine.Number(lean[0]), [.. lean.Skip(1).Select(skeleton.Find)]);
    }

    /// <summary>Reads one value for all three axes. Y and z are negated because the space is mirrored.</summary>
    static Vector3 Of(DataLine line, int place)
    {
        var way = place < 2 ? -1 : 1;
        return new(line.Number("x", 0, place), way * line.Number("y", 0, place), way * line.Number("z", 0, place));
    }

    /// <param name="pose">The pose before any swing was applied.</param>
    /// <param name="drag">How far loose parts stay behind the moving figure: to its back and to its left.</param>
    public void Apply(Pose pose, Pose shown, float time, Vector2 drag)
    {
        var lean = 0f;
        foreach (var other in leaning)
            lean += pose.Angles[other].X;
        shown.Angles[node] += new Vector3(
            rest.X + size.X * MathF.Sin(speed.X * time + start.X) + share * lean + dragged * MathF.Max(drag.X, -3),
            rest.Y + size.Y * MathF.Sin(speed.Y * time + start.Y),
            rest.Z + size.Z * MathF.Sin(speed.Z * time + start.Z) - dragged * drag.Y);
    }
}
