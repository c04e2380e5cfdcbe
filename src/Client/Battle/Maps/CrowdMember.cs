namespace Game;

/// <summary>A fighter in a <see cref="Crowd"/>. His places lie on the ground, from side to side and in depth as the viewer sees it.</summary>
struct CrowdMember(CharacterRenderer body, Vector2 spot, Vector2 at)
{
    public readonly CharacterRenderer Body = body;

    /// <summary>How large he is shown.</summary>
    public float Size = body.Stature * body.Growth;

    /// <summary>How high he reaches with all that he wears on his head, for a size of 1.</summary>
    public readonly float Crown = body.Crown;

    /// <summary>Where he stands, and where he is seen.</summary>
    public readonly Vector2 Spot = spot;
    public Vector2 At = at;

    /// <summary>Where he is to be seen.</summary>
    public Vector2 Home = spot;

    public static int IndexOf(Span<CrowdMember> all, CharacterRenderer? body)
    {
        for (var i = 0; i < all.Length; i++)
            if (ReferenceEquals(all[i].Body, body))
                return i;
        return -1;
    }
}
