namespace Server;

/// <summary>The file with the players' progress is damaged or gone. It is left as it is.</summary>
public sealed class DamagedSaveException(string file, bool hasCopy, Exception cause) : Exception($"{file} can't be used: {cause.Message}", cause)
{
    public string File => file;

    /// <summary>Whether <see cref="LocalServer.TakeCopy"/> brings the progress back.</summary>
    public bool HasCopy => hasCopy;
}
