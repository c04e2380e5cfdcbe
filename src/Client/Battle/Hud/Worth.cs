namespace Game;

/// <summary>
/// What it is worth not to hide a whole part of a fighter, and the factors for the one to whom the text belongs and for the bodies of giants.
/// </summary>
readonly record struct Worth(float Eyes, float Head, float Body, float Gear = 0, float Own = 1, float Giants = 1)
{
    /// <summary>What this room would hide of all fighters.</summary>
    /// <param name="owner">The text may lie on his weapons.</param>
    public float Of(Rect room, Character? owner = null)
    {
        const float onStage = 3, taller = 1.25f;
        var sum = 0f;
        foreach (ref readonly var seen in SeenFighter.All)
        {
            if (!seen.Extent.Overlaps(room))
                continue;
            var isOwn = ReferenceEquals(seen.Fighter, owner);
            // Who is as tall as the other is no giant to him.
            var isGiant = seen.IsGiant && (!owner || isOwn || seen.Fighter.characterRenderer.Stature > taller * owner.characterRenderer.Stature);
            var hidden = (Eyes * Share(seen.Eyes, room) + Head * Share(seen.Head, room)) * (isOwn ? Own : 1)
                + Body * Share(seen.Body, room) * (isGiant ? Giants : isOwn ? Own : 1) + (isOwn ? 0 : Gear * Share(seen.Gear, room));
            sum += seen.HasStage ? onStage * hidden : hidden;
        }
        return sum;
    }

    /// <summary>How much of the smaller rectangle both cover. A small text in the midst of a giant's face counts as a whole one: it lies on the eyes.</summary>
    public static float Share(Rect a, Rect b) => a.Common(b) is > 0 and var common ? common / Math.Min(a.Width * a.Height, b.Width * b.Height) : 0;
}
