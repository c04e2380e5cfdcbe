using System.Net.WebSockets;
using System.Text;
using System.Text.Json;
using System.Threading.Channels;

namespace Server.Game;

/// <summary>A client's socket. Each message is one JSON text, encrypted if the client encrypts.</summary>
sealed class Connection(WebSocket socket, ContentFiles content)
{
    const int LongestMessage = 1 << 20;

    readonly Channel<string> outbox = Channel.CreateUnbounded<string>(new() { SingleReader = true });
    bool enciphered;

    /// <summary>Null before the player has signed in.</summary>
    public string? Player { get; set; }

    public int AnsweredCount { get; set; }
    public int SentCount { get; private set; }
    public bool IsClosed { get; private set; }

    /// <summary>Returns null when the client has disconnected.</summary>
    public async Task<string?> Receive(CancellationToken stopping)
    {
        using var message = new MemoryStream();
        var buffer = new byte[16384];
        while (true)
        {
            var part = await socket.ReceiveAsync(buffer.AsMemory(), stopping);
            if (part.MessageType == WebSocketMessageType.Close || message.Length + part.Count > LongestMessage)
                return null;
            message.Write(buffer, 0, part.Count);
            if (!part.EndOfMessage)
                continue;
            var text = Encoding.UTF8.GetString(message.GetBuffer(), 0, (int)message.Length);
            enciphered = !text.StartsWith('{');
            return enciphered ? content.Decrypt(text) : text;
        }
    }

    /// <summary>Queues a message; messages are sent in order.</summary>
    public void Send(string name, object?[] arguments)
    {
        var dot = name.IndexOf('.');
        var text = JsonSerializer.Serialize(new { id = 0, M = name[..dot], A = name[(dot + 1)..], P = arguments }, Storage.Format);
        outbox.Writer.TryWrite(enciphered ? content.Encrypt(text) : text);
        SentCount++;
    }

    /// <summary>Closes the connection after the queued messages are sent.</summary>
    public void Close()
    {
        IsClosed = true;
        outbox.Writer.TryComplete();
    }

    public async Task SendAll(CancellationToken stopping)
    {
        try
        {
            await foreach (var text in outbox.Reader.ReadAllAsync(stopping))
                await socket.SendAsync(Encoding.UTF8.GetBytes(text), WebSocketMessageType.Text, true, stopping);
            await socket.CloseOutputAsync(WebSocketCloseStatus.NormalClosure, null, stopping);
        }
        catch (Exception e) when (e is WebSocketException or OperationCanceledException or IOException or ObjectDisposedException)
        {
            // The client has disconnected.
        }
    }
}
