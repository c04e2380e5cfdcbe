namespace Server;

/// <summary>The file with the players' progress is damaged, gone or older than its copy. It is left as it is.</summary>
public sealed class DamagedSaveException(string file, bool hasCopy, Exception cause) : Exception($"{file} can't be used: {cause.Message}", cause)
{
    public string File => file;

    /// <summary>Whether <see cref="LocalServer.TakeCopy"/> brings the progress back.</summary>
    public bool HasCopy => hasCopy;

    /// <summary>The file is whole, and maybe just what the player wants.</summary>
    public bool IsOlder { get; init; }
}
