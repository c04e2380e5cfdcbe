/*
 * Listens on a free loopback port and passes each connection's request text and stream to the
 * given answer function. The constructor starts an accept loop; each connection then runs in its
 * own task, so a slow answer does not hold up the next request. The loop has no end of its own: it
 * stops when Dispose closes the listener and the pending accept throws.
 */
using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Tests;

/// <summary>A web server for one test: it hands over each request as it came, with the raw stream for any kind of answer.</summary>
sealed class SmallServer : IDisposable
{
    readonly TcpListener listener = new(IPAddress.Loopback, 0);

    public SmallServer(Func<string, NetworkStream, Task> answer)
    {
        // Port 0 lets the system choose, so the address is known only after Start.
        listener.Start();
        Address = listener.LocalEndpoint.ToString()!;
        _ = Task.Run(async () =>
        {
            while (true)
            {
                var peer = await listener.AcceptTcpClientAsync();
                _ = Task.Run(async () =>
                {
                    using (peer)
                        await answer(await Read(peer.GetStream()), peer.GetStream());
                });
            }
        });
    }

    public string Address { get; }

    /// <summary>
    /// No length is sent, so the client finds the end of the body by the closing of the connection,
    /// which happens once the answer function is done.
    /// </summary>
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
            // Without a blank line IndexOf gives -1 and body is 3, so body > 3 means that the head
            // is complete.
            var body = text.IndexOf("\r\n\r\n", StringComparison.Ordinal) + 4;
            var length = text.Split('\n').FirstOrDefault(line => line.StartsWith("Content-Length:"))?[15..];
            if (count == 0 || body > 3 && text.Length >= body + int.Parse(length ?? "0"))
                return text;
        }
    }

    public void Dispose() => listener.Dispose();
}
