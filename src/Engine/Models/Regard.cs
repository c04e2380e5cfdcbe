namespace Engine;

/// <summary>
/// Turns a head to whom the figure watches, as the viewer sees it: aside, and a little up or down to who is higher or lower in the picture. It turns just so far
/// that one sees at a glance whom it watches, and still both its eyes. Any higher, a face would be all chin.
/// </summary>
sealed class Regard
{
    /// <summary>The share of the way to a new direction that is left after a second is e to minus this, and how fast it turns to somebody at all.</summary>
    const float Turning = 11, Rousing = 6;

    /// <summary>By how many degrees the face turns aside at most, and how far it is bowed (risen below 0) when it watches somebody above, beside or below it in the picture.</summary>
    const float Aside = 45, Above = -9, Beside = 10, Below = 13;

    /// <summary>How far it is tilted, so that its eyes rise to who is higher: the crown moves aside by this share of the head's height.</summary>
    const float Tilt = .2f;

    /// <summary>How far a neck turns against the chest, and how far the face then turns away from the viewer at most to go with it.</summary>
    const float Neck = 60, Farthest = 45;

    /// <summary>The share of the body's lean that the head follows.</summary>
    const float Nodding = .2f;

    /// <summary>How far the face is turned aside and up, in degrees, and how far its crown is tilted aside.</summary>
    Vector3 turned;
    float attention;

    /// <summary>The direction from the head to the viewer, and what is up in the picture there.</summary>
    Vector3 viewer, up;

    /// <param name="way">To whom it watches, in the figure's space. Null for nobody.</param>
    /// <param name="chest">Where the chest looks.</param>
    /// <param name="above">The picture's direction.</param>
    /// <param name="toViewer">The way to the viewer. Those at the picture's border turn to him, too.</param>
    /// <param name="seconds">0 turns it at once.</param>
    public void Turn(Vector3? way, Vector3 chest, Vector3 above, Vector3 toViewer, float seconds)
    {
        const float near = .5f, overShoulder = .94f, least = .45f, loyalty = .01f;
        viewer = toViewer.Normalized;
        up = (above - viewer * Vector3.Dot(above, viewer)).Normalized;
        attention = seconds > 0 ? Maths.MoveTowards(attention, way.HasValue ? 1 : 0, Rousing * seconds) : way.HasValue ? 1 : 0;
        if (way is not { } to)
            return;
        var right = Vector3.Cross(viewer, up);
        var seen = new Vector2(Vector3.Dot(to, right), Vector3.Dot(to, up));
        seen *= 1 / MathF.Max(near, seen.Length);
        // To who is higher, he looks past one shoulder as far as to who stands beside him, and a little past it to who is lower, or he would look at the viewer.
        // If that one is right above or below him, it is the shoulder that his chest turns to the viewer.
        var side = MathF.Sign(seen.X + Vector3.Dot(chest, right) / 2 + turned.X * loyalty);
        if (seen.X * side < 0 && MathF.Abs(seen.Y) < overShoulder)
            side = -side;
        var aside = side * (seen.Y > 0 ? seen.Length : MathF.Max(MathF.Abs(seen.X), least * seen.Length));
        var body = MathF.Atan2(Vector3.Dot(chest, right), Vector3.Dot(chest, (viewer with { Y = 0 }).Normalized)) / Maths.ToRadians;
        var wanted = new Vector3(Math.Clamp(Math.Clamp(aside * Aside, body - Neck, body + Neck), -Farthest, Farthest),
            -Maths.Blend(Beside, seen.Y > 0 ? Above : Below, MathF.Abs(seen.Y)), -aside * seen.Y * Tilt);
        turned += (wanted - turned) * (seconds > 0 && attention > 0 ? 1 - MathF.Exp(-Turning * seconds) : 1);
    }

    /// <param name="head">How it would be turned without this.</param>
    /// <param name="share">0 for who has fallen, whose head lies as it likes.</param>
    public Quaternion Apply(Quaternion head, float share)
    {
        if (attention * share <= 0)
            return head;
        var right = Vector3.Cross(viewer, up);
        var way = right * turned.X + up * turned.Y;
        var facing = Quaternion.Around(Vector3.Cross(viewer, way), way.Length) * Quaternion.Looking(viewer, up + right * turned.Z);
        var nod = Maths.Blend(Quaternion.Identity, Quaternion.Between(up, head * Vector3.Up), Nodding);
        return Maths.Blend(head, nod * facing, Maths.Step(0, 1, attention) * share);
    }
}
