/*
 * Runs the engine's WebSocket against real sockets served by SmallServer, checking the order of
 * messages and the way a connection ends. The alias makes WebSocket mean the engine's class here,
 * while the server side uses the one from System.Net. Seen wraps a client socket: its handlers
 * collect texts and the closing reason, and the test waits for them through Next and Closed.
 * Handlers are attached in its constructor, before the test calls Open, so nothing is missed.
 */
using System.Collections.Concurrent;
using System.Net.WebSockets;
using WebSocket = Engine.WebSocket;

namespace Tests;

public sealed class WebSocketTests : IDisposable
{
    /// <summary>
    /// An upper limit for waiting, not a delay: a lost message fails the test after this time and
    /// does not hang it.
    /// </summary>
    static readonly TimeSpan soon = TimeSpan.FromMinutes(2);
    /// <summary>
    /// Patience is static, so its value is kept here for Dispose to restore after a test that
    /// shortens it.
    /// </summary>
    readonly TimeSpan patience = WebSocket.Patience;

    public void Dispose() => WebSocket.Patience = patience;

    [Fact]
    public async Task Texts_of_any_length_arrive_in_their_order()
    {
        using var server = SmallServer.ForSockets(async socket =>
        {
            // Large enough for the longest text, 700,000 characters of three bytes each.
            var buffer = new byte[3_000_000];
            while (true)
            {
                var length = 0;
                ValueWebSocketReceiveResult part;
                do
                {
                    part = await socket.ReceiveAsync(buffer.AsMemory(length), default);
                    length += part.Count;
                }
                while (!part.EndOfMessage);
                if (part.MessageType == WebSocketMessageType.Close)
                    break;
                // Echoes each message in two frames cut at half its bytes. For "晓0" that is 2 of 4
                // bytes, inside the first character, so the client must join frames before
                // decoding.
                await socket.SendAsync(buffer.AsMemory(0, length / 2), WebSocketMessageType.Text, false, default);
                await socket.SendAsync(buffer.AsMemory(length / 2, length - length / 2), WebSocketMessageType.Text, true, default);
            }
            await socket.CloseAsync(WebSocketCloseStatus.NormalClosure, null, default);
        });
        string[] texts = ["before it is open", .. Enumerable.Range(0, 200).Select(i => $"晓{i}"), new('钟', 700_000), ""];
        var seen = new Seen($"ws://{server.Address}/");
        // Texts sent before Open must be held back and then go out first, in the same order.
        foreach (var text in texts)
            seen.Socket.Send(text);
        seen.Socket.Open();
        foreach (var text in texts)
            Assert.Equal(text, seen.Next());

        Assert.True(seen.Socket.IsOpen);
        seen.Socket.Close();
        seen.Socket.Close();
        // A close that the client asked for has no reason, in contrast to the endings in the next
        // test.
        Assert.Null(await seen.Closed());
        Assert.False(seen.Socket.IsOpen);
    }

    [Theory]
    [InlineData("says goodbye")]
    [InlineData("drops the line")]
    [InlineData("vanishes")]
    [InlineData("never answers")]
    [InlineData("refuses")]
    [InlineData("never stops")]
    public async Task The_end_is_told_once_with_its_reason(string peer)
    {
        // The first two peers never complete the handshake, so they need the plain server; the
        // others act once the socket is open.
        using var server = peer is "refuses" or "never answers"
            ? new SmallServer((_, stream) => peer == "refuses" ? SmallServer.Answer(stream, "403 Forbidden") : Task.Delay(Timeout.Infinite))
            : SmallServer.ForSockets(socket => peer switch
            {
                "says goodbye" => socket.CloseAsync(WebSocketCloseStatus.EndpointUnavailable, "maintenance", default),
                "drops the line" => Task.CompletedTask,
                "never stops" => Flood(socket),
                _ => Task.Delay(Timeout.Infinite),
            });
        var seen = new Seen($"ws://{server.Address}/");
        // Silent peers are noticed only by waiting, so the limits are shortened, and this must
        // happen before Open.
        if (peer is "vanishes" or "never answers")
            (WebSocket.Patience, seen.Socket.PingEvery) = (TimeSpan.FromSeconds(.5), TimeSpan.FromMilliseconds(50));
        seen.Socket.Open();
        var reason = await seen.Closed();
        Assert.NotNull(reason);
        if (peer == "says goodbye")
            Assert.Contains("maintenance", reason);
        seen.Socket.Send("into the void");
        seen.Socket.Close();
        // Leaves time for a wrongly repeated Closed to arrive before the count is checked.
        await Task.Delay(50, TestContext.Current.CancellationToken);
        Assert.Equal(1, seen.Ends);
    }

    /// <summary>Sends one message without an end.</summary>
    static async Task Flood(System.Net.WebSockets.WebSocket socket)
    {
        for (var part = new byte[1 << 20]; ;)
            await socket.SendAsync(part, WebSocketMessageType.Text, false, default);
    }

    sealed class Seen
    {
        readonly BlockingCollection<string> texts = [];
        readonly TaskCompletionSource<string?> closed = new();
        int ends;

        public Seen(string address)
        {
            Socket = new(address);
            Socket.Received += texts.Add;
            Socket.Closed += reason =>
            {
                // Counted apart from the task, because TrySetResult ignores a second call and
                // would hide it.
                Interlocked.Increment(ref ends);
                closed.TrySetResult(reason);
            };
        }

        public WebSocket Socket { get; }
        public int Ends => ends;
        public string Next() => texts.TryTake(out var text, soon) ? text : throw new TimeoutException();
        public Task<string?> Closed() => closed.Task.WaitAsync(soon);
    }
}
