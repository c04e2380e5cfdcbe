using System.Collections.Concurrent;
using System.Net;
using System.Net.Sockets;
using System.Security.Cryptography;
using System.Text;
using WebSocket = System.Net.WebSockets.WebSocket;

namespace Tests;

/// <summary>
/// A web server for one test. It passes each request on with the raw stream, so that the test can send any response.
/// </summary>
sealed class SmallServer : IDisposable
{
    readonly TcpListener listener;
    readonly ConcurrentBag<TcpClient> peers = [];

    public SmallServer(Func<string, NetworkStream, Task> answer, int port = 0)
    {
        listener = new(IPAddress.Loopback, port);
        listener.Start();
        Address = listener.LocalEndpoint.ToString()!;
        _ = Task.Run(async () =>
        {
            while (true)
            {
                var peer = await listener.AcceptTcpClientAsync();
                peers.Add(peer);
                _ = Task.Run(async () =>
                {
                    using (peer)
                        await answer(await Read(peer.GetStream()), peer.GetStream());
                });
            }
        });
    }

    public string Address { get; }

    /// <summary>Performs the WebSocket handshake and then passes the connection to the test.</summary>
    public static SmallServer ForSockets(Func<WebSocket, Task> talk, int port = 0) => new(async (request, stream) =>
    {
        var key = request.Split("\r\n").First(line => line.StartsWith("Sec-WebSocket-Key:"))[18..].Trim();
        var accept = Convert.ToBase64String(SHA1.HashData(Encoding.ASCII.GetBytes(key + "258EAFA5-E914-47DA-95CA-C5AB0DC85B11")));
        await stream.WriteAsync(Encoding.ASCII.GetBytes(
            $"HTTP/1.1 101 Switching Protocols\r\nUpgrade: websocket\r\nConnection: Upgrade\r\nSec-WebSocket-Accept: {accept}\r\n\r\n"));
        await talk(WebSocket.CreateFromStream(stream, true, null, Timeout.InfiniteTimeSpan));
    }, port);

    public static Task Answer(NetworkStream stream, string head, string body = "") =>
        stream.WriteAsync(Encoding.UTF8.GetBytes($"HTTP/1.1 {head}\r\nConnection: close\r\n\r\n{body}")).AsTask();

    static async Task<string> Read(NetworkStream stream)
    {
        var text = "";
        var part = new byte[65536];
        while (true)
        {
            var count = await stream.ReadAsync(part);
            text += Encoding.UTF8.GetString(part, 0, count);
            var body = text.IndexOf("\r\n\r\n", StringComparison.Ordinal) + 4;
            var length = text.Split('\n').FirstOrDefault(line => line.StartsWith("Content-Length:"))?[15..];
            if (count == 0 || body > 3 && text.Length >= body + int.Parse(length ?? "0"))
                return text;
        }
    }

    /// <summary>Also ends what it never answered, so that nothing is under way when the next test begins.</summary>
    public void Dispose()
    {
        listener.Dispose();
        foreach (var peer in peers)
            peer.Dispose();
    }
}
