namespace Engine;

/// <summary>Turns a node back towards the viewer when the body has turned too far away for a face to be read.</summary>
sealed class Facing(Skeleton skeleton, DataLine line)
{
    readonly int node = skeleton.Find(line.Words[1]);
    readonly float free = line.Number("turn", 0), share = line.Number("turn", 1, 1), most = line.Number("turn", 180, 2);
    readonly int[] carriers = [.. line["with"]!.Select(skeleton.Find)];

    /// <param name="yaw">How far the whole model looks past the viewer, in degrees.</param>
    public void Apply(Pose pose, float yaw)
    {
        yaw += pose.Angles[node].Y;
        foreach (var carrier in carriers)
            yaw += pose.Angles[carrier].Y;
        yaw = Maths.Repeat(yaw + 180, 360) - 180;
        if (MathF.Abs(yaw) > free)
            pose.Angles[node].Y -= MathF.Sign(yaw) * MathF.Min(share * (MathF.Abs(yaw) - free), most);
    }
}
