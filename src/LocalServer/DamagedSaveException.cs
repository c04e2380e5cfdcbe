namespace Server;

/// <summary>The file with the players' progress can't be read. It is left as it is.</summary>
public sealed class DamagedSaveException(string file, Exception cause) : Exception($"{file} is damaged: {cause.Message}", cause)
{
    public string File => file;
}
