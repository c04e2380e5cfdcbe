namespace Engine;

/// <summary>
/// The rotation (degrees) or movement of one node, interpolated smoothly between keys. Loops wrap from the last key to the first.
/// </summary>
public sealed class ClipTrack(string node, bool turns, params (float Time, Vector3 Value)[] keys)
{
    Skeleton? known;
    int number;

    public string Node => node;

    /// <summary>Whether the values are angles rather than offsets.</summary>
    public bool Turns => turns;

    /// <summary>Returns the node's index, or -1 if the skeleton has no such node.</summary>
    internal int NodeIn(Skeleton skeleton)
    {
        if (!ReferenceEquals(skeleton, known))
            (known, number) = (skeleton, skeleton.Find(node));
        return number;
    }

    public Vector3 At(float time, AnimationClip clip)
    {
        var next = 0;
        while (next < keys.Length && keys[next].Time <= time)
            next++;
        if (keys.Length == 1 || !clip.Loops && (next == 0 || next == keys.Length))
            return keys[Math.Max(next - 1, 0)].Value;

        var (from, a) = next > 0 ? keys[next - 1] : keys[^1];
        var (to, b) = next < keys.Length ? keys[next] : keys[0];
        if (next == 0)
            from -= clip.Length;
        if (next == keys.Length)
            to += clip.Length;
        return Maths.BlendFree(a, b, Maths.Step(from, MathF.Max(to, from + 1e-5f), time));
    }
}
