namespace Engine;

/// <summary>What becomes of a value in a copy.</summary>
enum CopyWay
{
    /// <summary>Numbers, texts, resources: the same.</summary>
    Shared,

    /// <summary>References, lists, records, events: a counterpart.</summary>
    Copied,

    /// <summary>Delegates, maps and other things of code: as the constructor made them.</summary>
    LeftOut,
}
