namespace Engine;

/// <summary>
/// An HTTP or file request. Poll it, let a routine wait for it, or <see cref="Block"/> on the game's own thread. Time-outs are
/// the caller's.
/// </summary>
public sealed class WebRequest : IWait, IDisposable
{
    WebRequest() { }

    public static WebRequest Get(string address) => throw new NotImplementedException();

    /// <summary>A form; fields are sent in their order.</summary>
    public static WebRequest Post(string address, IEnumerable<KeyValuePair<string, string>> fields) => throw new NotImplementedException();

    public bool Done => throw new NotImplementedException();

    /// <summary>None when it went well.</summary>
    public string? Error => throw new NotImplementedException();
    public int Status => throw new NotImplementedException();
    public float Progress => throw new NotImplementedException();
    public byte[] Bytes => throw new NotImplementedException();
    public string Text => throw new NotImplementedException();
    public Texture? Picture => throw new NotImplementedException();

    public void Block() => throw new NotImplementedException();

    /// <summary>Gives the request up.</summary>
    public void Dispose() => throw new NotImplementedException();
}
