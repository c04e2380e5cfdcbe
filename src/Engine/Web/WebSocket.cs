using System.Buffers;
using System.Net.WebSockets;
using System.Text;
using System.Threading.Channels;

namespace Engine;

/// <summary>A connection that carries texts. Its events are raised one after the other, but not on the game's thread.</summary>
public sealed class WebSocket(string address) : IDisposable
{
    /// <summary>How long a peer may take to answer a ping or a close.</summary>
    internal static TimeSpan Patience { get; set; } = TimeSpan.FromSeconds(5);

    /// <summary>In bytes. The whole state of a player who has played for years takes a fraction of it.</summary>
    const int LongestMessage = 32 << 20;

    static readonly TimeSpan pause = TimeSpan.FromMilliseconds(10);

    readonly Channel<string> outbox = Channel.CreateUnbounded<string>(new() { SingleReader = true });
    readonly CancellationTokenSource ended = new();
    bool started;
    volatile bool open, closing, hasOpened, hasEnded;
    volatile int receivedCount;

    public event Action? Opened;
    public event Action<string>? Received;

    /// <summary>Raised once, whoever ended the connection; with the reason when it was a failure.</summary>
    public event Action<string?>? Closed;

    public string Address { get; } = address;
    public bool IsOpen => open;

    // These change after their events were raised, so the tour can wait for everything that is under way.
    internal bool HasOpened => hasOpened;
    internal bool HasEnded => hasEnded;
    internal int ReceivedCount => receivedCount;
    internal int SentCount { get; private set; }

    /// <summary>
    /// A peer that does not answer counts as gone, also while the connection is being made. Set before <see cref="Open"/>; 0 sends none and
    /// waits for ever.
    /// </summary>
    public TimeSpan PingEvery { get; set; }

    /// <summary>
    /// Whether the receiver has enough to do. Nothing more is read until it has caught up, so whoever sends faster has to wait.
    /// </summary>
    public Func<bool>? IsBusy { private get; set; }

    /// <summary>A socket can be opened only once; a retry needs a new socket.</summary>
    public void Open()
    {
        if (started)
            throw new InvalidOperationException("The socket was opened before");
        started = true;
        Task.Run(Run);
    }

    /// <summary>Texts arrive in their order; those sent before the connection is open wait for it, those after its end are lost.</summary>
    public void Send(string text)
    {
        if (outbox.Writer.TryWrite(text))
            SentCount++;
    }

    /// <summary>Sends the queued texts and then closes the connection.</summary>
    public void Close()
    {
        closing = true;
        outbox.Writer.TryComplete();
        ended.CancelAfter(open ? Patience : TimeSpan.Zero);
    }

    public void Dispose() => Close();

    async Task Run()
    {
        string? reason = null;
        using var socket = new ClientWebSocket();
        socket.Options.KeepAliveInterval = PingEvery;
        if (PingEvery > TimeSpan.Zero)
            socket.Options.KeepAliveTimeout = Patience;
        try
        {
            Hosts.Check(Address);
            if (Hosts.PassFor(Address) is { } pass)
                socket.Options.SetRequestHeader("Authorization", $"Bearer {pass}");
            using (var attempt = CancellationTokenSource.CreateLinkedTokenSource(ended.Token))
            {
                if (PingEvery > TimeSpan.Zero)
                    attempt.CancelAfter(PingEvery + Patience);
                await socket.ConnectAsync(new Uri(Address), attempt.Token);
            }
            open = true;
            Raise(() => Opened?.Invoke());
            hasOpened = true;
            var sending = SendAll(socket);
            reason = await ReceiveAll(socket);
            outbox.Writer.TryComplete();
            ended.CancelAfter(Patience);
            await sending;
        }
        catch (Exception e)
        {
            reason = closing ? null : e.Message;
        }
        open = false;
        outbox.Writer.TryComplete();
        Raise(() => Closed?.Invoke(reason));
        hasEnded = true;
    }

    async Task SendAll(ClientWebSocket socket)
    {
        try
        {
            await foreach (var text in outbox.Reader.ReadAllAsync(ended.Token))
                await socket.SendAsync(Encoding.UTF8.GetBytes(text), WebSocketMessageType.Text, true, ended.Token);
            await socket.CloseOutputAsync(WebSocketCloseStatus.NormalClosure, null, ended.Token);
        }
        catch (Exception)
        {
            socket.Abort(); // Aborting also ends the receive loop, which reports the reason.
        }
    }

    /// <summary>Runs until the peer closes. Returns the reason, or null after a normal close.</summary>
    async Task<string?> ReceiveAll(ClientWebSocket socket)
    {
        var message = new ArrayBufferWriter<byte>(4096);
        while (true)
        {
            var part = await socket.ReceiveAsync(message.GetMemory(4096), ended.Token);
            if (part.MessageType == WebSocketMessageType.Close)
                return socket.CloseStatus == WebSocketCloseStatus.NormalClosure ? null : $"{socket.CloseStatus}: {socket.CloseStatusDescription}";
            message.Advance(part.Count);
            if (message.WrittenCount > LongestMessage)
                throw new InvalidDataException("The message is too long");
            if (!part.EndOfMessage)
                continue;
            var text = Encoding.UTF8.GetString(message.WrittenSpan);
            message.ResetWrittenCount();
            Raise(() => Received?.Invoke(text));
            receivedCount++;
            while (IsBusy?.Invoke() == true)
                await Task.Delay(pause, ended.Token);
        }
    }

    static void Raise(Action call)
    {
        try
        {
            call();
        }
        catch (Exception e)
        {
            Log.Exception(e);
        }
    }
}
