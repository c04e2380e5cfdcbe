namespace ContentBuilder.Sprites;

/// <summary>What a figure looks like: names of hand-drawn parts, a few colours, and how it holds its head.</summary>
sealed record Look
{
    public string Aura { get; init; } = "none";
    public string Back { get; init; } = "long";
    public string Front { get; init; } = "part";
    public string Lock { get; init; } = "long";
    public string Top { get; init; } = "none";
    public string Hat { get; init; } = "none";
    public string Eye { get; init; } = "soft";

    /// <summary>Null uses the brow that belongs to the eye.</summary>
    public string? Brow { get; init; }

    public string Mouth { get; init; } = "smile";
    public string Mark { get; init; } = "none";
    public string Beard { get; init; } = "none";
    public string Robe { get; init; } = "hanfu";

    /// <summary>Null uses the sleeve that belongs to the robe.</summary>
    public string? Sleeve { get; init; }

    public string Weapon { get; init; } = "none";

    /// <summary>What the left hand holds.</summary>
    public string Left { get; init; } = "none";

    public string Ear { get; init; } = "";

    /// <summary>From -1, facing the viewer's left, to 1.</summary>
    public float Turn { get; init; }

    /// <summary>In degrees.</summary>
    public float Tilt { get; init; }

    /// <summary>Colours by letter: hair, skin, robe, trim, lining, gold, eyes, metal, accent, leather; X, Y and Z for weapons.</summary>
    public Dictionary<string, string> Pal { get; init; } = [];
}
