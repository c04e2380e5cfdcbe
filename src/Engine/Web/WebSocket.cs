namespace Engine;

/// <summary>A connection that carries texts. Its events are raised on a thread of its own.</summary>
public sealed class WebSocket(string address) : IDisposable
{
    public event Action? Opened;
    public event Action<string>? Received;

    /// <summary>Raised once, whoever ended the connection; with the reason when it was a failure.</summary>
    public event Action<string?>? Closed;

    public string Address { get; } = address;
    public bool IsOpen => throw new NotImplementedException();
    public TimeSpan PingEvery { get; set; }

    public void Open() => throw new NotImplementedException();
    public void Send(string text) => throw new NotImplementedException();
    public void Close() => throw new NotImplementedException();
    public void Dispose() => Close();
}
