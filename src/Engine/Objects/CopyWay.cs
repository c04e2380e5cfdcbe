namespace Engine;

/// <summary>How a value is treated when an object is cloned.</summary>
enum CopyWay
{
    /// <summary>Numbers, strings and resources are shared.</summary>
    Shared,

    /// <summary>References, lists, records and events are copied or remapped.</summary>
    Copied,

    /// <summary>Delegates, dictionaries and the like keep what the constructor set.</summary>
    LeftOut,
}
