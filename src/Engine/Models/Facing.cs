namespace Engine;

/// <summary>Turns a node back towards the viewer when the body has turned too far away for a face to be read.</summary>
sealed class Facing(Skeleton skeleton, DataLine line)
{
    /// <summary>
    /// Degrees a second, how far a body may turn on past the viewer's opposite before the node looks over the other shoulder, and how much farther if
    /// that shoulder is on the picture's outer side. It whirls round to change the shoulder, so this must be rare.
    /// </summary>
    const float Speed = 420, Loyalty = 30, Inwards = 22;

    /// <summary>Whether the node keeps looking at the viewer while the body whirls round below it. Others turn with the body.</summary>
    readonly bool steady = line.Words.Contains("steady");
    readonly int node = skeleton.Find(line.Words[1]);
    readonly float free = line.Number("turn", 0), share = line.Number("turn", 1, 1), most = line.Number("turn", 180, 2);

    /// <summary>The share by which it turns back on a march. Turned far back, the figure would seem to slide sideways.</summary>
    readonly float shareOnMarch = line.Number("march", line.Number("turn", 1, 1));

    readonly int[] carriers = [.. (line["with"] ?? []).Select(skeleton.Find)];

    /// <param name="yaw">How far the whole model looks past the viewer, in degrees.</param>
    /// <param name="turn">How far the node is turned now, and then; for a steady one how far it looks past the viewer.</param>
    /// <param name="aside">How far it stands aside of the picture's middle: -1 far on the left, 1 far on the right.</param>
    /// <param name="rests">Whether the figure stands at rest, where its body may turn to the viewer instead of its foe.</param>
    /// <param name="marches">Whether it marches, and so is seen from the same side for long.</param>
    /// <param name="seconds">0 turns it at once.</param>
    public void Apply(Pose pose, float yaw, float aside, bool rests, bool marches, ref float turn, float seconds)
    {
        var own = pose.Angles[node].Y;
        yaw += own;
        foreach (var carrier in carriers)
            yaw += pose.Angles[carrier].Y;
        yaw = Maths.Repeat(yaw + 180, 360) - 180;
        if (steady)
        {
            // What its clip turns it counts too, or necks would seem broken. It always turns by way of the viewer, also when its clip takes it past his opposite.
            var carried = Maths.AngleBetween(own, yaw);
            turn = Approach(turn, carried + Math.Clamp(yaw + Back(yaw, rests, marches) - carried, -most, most), seconds);
            pose.Angles[node].Y += turn - yaw;
            return;
        }
        var past = aside * Inwards - (seconds > 0 ? MathF.Sign(turn) * Loyalty : 0);
        if (past * yaw < 0 && MathF.Abs(yaw) > 180 - MathF.Abs(past))
            yaw -= MathF.CopySign(360, yaw);
        var back = Back(yaw, rests, marches);
        if (seconds > 0 && turn * back < 0 && MathF.Abs(yaw) > 90)
        {
            // It changes the shoulder by way of the viewer, who would else see a face over a back.
            turn += MathF.CopySign(Speed * seconds, turn);
            turn = Maths.AngleBetween(0, turn);
        }
        else
            turn = Approach(turn, back, seconds);
        pose.Angles[node].Y += turn;
    }

    float Back(float yaw, bool rests, bool marches)
    {
        var away = MathF.Abs(yaw);
        if (away <= free)
            return 0;
        // At rest, who has turned past the viewer's opposite is shown as if he stood right there, so that his face doesn't turn away.
        var back = rests ? share * (MathF.Min(away, 180) - free) + MathF.Max(0, away - 180) : (marches ? shareOnMarch : share) * (away - free);
        return -MathF.Sign(yaw) * MathF.Min(back, most);
    }

    static float Approach(float turn, float wanted, float seconds) => seconds > 0 ? Maths.MoveTowards(turn, wanted, Speed * seconds) : wanted;
}
