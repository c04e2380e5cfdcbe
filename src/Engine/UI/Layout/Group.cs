namespace Engine;

/// <summary>Alpha, usability and hits of a whole branch.</summary>
public sealed class Group : Component
{
    public float Alpha { get; set; } = 1;
    public bool Usable { get; set; } = true;

    /// <summary>If false, the pointer passes through the group. An alpha of 0 alone does not stop hits.</summary>
    public bool TakesHits { get; set; } = true;
    public bool IgnoreParents { get; set; }

    /// <summary>The next group above, found when the canvas lists its widgets.</summary>
    internal Group? Above { get; set; }

    /// <summary>With what the groups above leave of it.</summary>
    public float TotalAlpha => Outer is { } outer ? Alpha * outer.TotalAlpha : Alpha;

    /// <summary>Whether neither this group nor one above it lets the pointer pass through.</summary>
    public bool TotalTakesHits => TakesHits && (Outer is not { } outer || outer.TotalTakesHits);

    Group? Outer => IgnoreParents ? null : Above;

    /// <summary>Whether the groups from here up let controls work.</summary>
    internal static bool LetUse(SceneObject at)
    {
        var group = at.GetAbove<Group>(hidden: true);
        while (group)
        {
            if (group.Active && !group.Usable)
                return false;
            if (group.Active && group.IgnoreParents || group.Place.Parent is not { } parent || !parent)
                return true;
            group = parent.Object.GetAbove<Group>(hidden: true);
        }
        return true;
    }
}
