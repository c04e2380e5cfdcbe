using System.Collections.Concurrent;

namespace ZorvPlugin.Pack.Socket;

/// <summary>
/// The connection to the game server. Requests go out one at a time, each waits for its answer; a lost connection is opened again,
/// and the queue is kept. Disabling the component closes the connection.
/// </summary>
public class WebSocketPack : Component
{
    const int PING_INTERVAL = 5;

    /// <summary>How many socket events are handled in one frame, and how many characters may wait for the next ones.</summary>
    const int MostInFrame = 100, MostWaiting = 1 << 16;
    const string Answer = "System.OnPackResponse", SignedOut = "System.OnLogout";

    static WebSocketPack? _ins;

    readonly Dictionary<string, Action<JArray>> rpcMap = [];

    /// <summary>Socket events, queued by the socket's thread and run on the main thread.</summary>
    readonly ConcurrentQueue<(WebSocket From, Action Action, int Length)> actionQuene = [];
    int waitingLength;
    readonly List<PackItem> packQueue = [], waitQueue = [];

    PackConfig config;
    IWebSocketPackListener listener;
    WebSocket? socket;
    bool connected;
    PackItem? sendingPack;
    int nowPackID, connTry;
    double? reconnectAt;

    public static WebSocketPack Ins
    {
        get
        {
            if (!_ins)
            {
                _ins = ServiceObject.Add<WebSocketPack>();
                _ins.Active = false;
            }
            return _ins;
        }
    }

    /// <summary>Seconds that an item may wait for its answer.</summary>
    public float TimeOut { get; set; } = 20;

    /// <summary>The number of consecutive attempts after which it gives up until another request is queued.</summary>
    public int ReconnectTry { get; set; } = 10;

    /// <summary>Seconds between a loss and the next attempt.</summary>
    public float ReconnectInterval { get; set; } = 2;

    public bool IsAlive => connected && socket!.IsOpen;
    public bool IsSending => sendingPack != null;
    internal WebSocket? Socket => socket;

    public void Init(PackConfig config, IWebSocketPackListener listener)
    {
        (this.config, this.listener) = (config, listener);
        Active = false;
    }

    /// <summary>Queues an item, or moves it if it is already queued.</summary>
    /// <param name="first">Whether it goes ahead of all others.</param>
    /// <param name="isTry">Whether the player asked to retry, which resets the count of connection attempts.</param>
    public void AddPack(PackItem pack, bool first, bool isTry)
    {
        if (!IsAlive)
        {
            if (isTry)
                connTry = 0;
            Connect();
        }
        Active = true;

        var queue = pack.NotAutoSend ? waitQueue : packQueue;
        queue.Remove(pack);
        queue.Insert(first ? 0 : queue.Count, pack);
        if (pack.NotAutoSend)
            return;
        pack.StartTime = RealTime.time;
        pack.RetCode = ErrorCode.DEFAULT;
        pack.Result = PackResult.Pending;
        listener.OnRequest(pack);
    }

    /// <summary>Sends an item again that got no answer, unless a new connection has already taken care of it.</summary>
    public void Retry(PackItem pack)
    {
        if (pack.Result == PackResult.Pending && pack != sendingPack)
            AddPack(pack, true, true);
    }

    /// <summary>Queues all items that were held back.</summary>
    public void AddAllWait()
    {
        while (waitQueue.Count > 0)
        {
            var pack = waitQueue[0];
            waitQueue.RemoveAt(0);
            pack.NotAutoSend = false;
            AddPack(pack, false, false);
        }
        if (!IsAlive)
            Connect();
    }

    /// <summary>Calls back once all requests that are queued now have their results; at once when the queue is empty.</summary>
    public void AddBatchCallback(Action<bool>? onDone)
    {
        if (packQueue.Count == 0)
        {
            onDone?.Invoke(true);
            return;
        }
        if (onDone == null)
            return;
        var batch = new BatchSendCallback(onDone);
        foreach (var pack in packQueue)
            batch.AddPack(pack);
    }

    /// <summary>Returns the first matching request that is not sent yet; it may still be changed.</summary>
    public PackItem? Find(Predicate<PackItem> predicate) => packQueue.Find(predicate) ?? waitQueue.Find(predicate);

    /// <summary>Withdraws items that are not sent yet. For whoever waits for them, they are lost.</summary>
    public void RemoveAll(Predicate<PackItem> predicate)
    {
        foreach (var pack in packQueue.Concat(waitQueue).Where(pack => predicate(pack)).ToArray())
        {
            Take(pack);
            pack.RetCode = ErrorCode.NET_CONNECT_ERROR;
            pack.InvokeCallback();
        }
    }

    /// <summary>Takes an item out of its queue.</summary>
    internal void Take(PackItem pack)
    {
        packQueue.Remove(pack);
        waitQueue.Remove(pack);
    }

    /// <summary>Sets the handler of a push. The name is its module and action: "Chat.OnMessage".</summary>
    public void RegisterRPC(string rpcName, Action<JArray> func) => rpcMap[rpcName] = func;
    public void RemoveRPC(string name) => rpcMap.Remove(name);
    public void ClearRPC() => rpcMap.Clear();

    /// <summary>Forgets everything and closes the connection.</summary>
    public void ResetClient()
    {
        ClearRPC();
        foreach (var pack in packQueue.Concat(waitQueue))
            pack.Result = PackResult.Lost;
        sendingPack?.Result = PackResult.Lost;
        packQueue.Clear();
        waitQueue.Clear();
        nowPackID = 0;
        Active = false;
        GoIdle();
    }

    protected override void OnDisabled() => GoIdle();

    void GoIdle()
    {
        reconnectAt = null;
        connTry = 0;
        sendingPack = null;
        Close();
    }

    /// <summary>Closes the socket without telling the listener.</summary>
    public void Close()
    {
        socket?.Close();
        socket = null;
        connected = false;
    }

    void Connect()
    {
        if (socket != null)
            return;
        reconnectAt = null;
        if (!Uri.TryCreate(config.PackURL, UriKind.Absolute, out var address) || address.Scheme != "ws")
        {
            Log.Error("[WebSocketPack] Incorrect URL:" + config.PackURL);
            Active = false;
            return;
        }
        connTry++;
        Note($"Start connect URL:{config.PackURL}! (Try {connTry} times)");
        Active = true;

        // A server on this machine can't vanish unnoticed, but may answer late when the machine is busy.
        var made = socket = new WebSocket(config.PackURL)
        {
            PingEvery = TimeSpan.FromSeconds(address.IsLoopback ? 0 : PING_INTERVAL), IsBusy = () => waitingLength > MostWaiting,
        };
        made.Opened += () => Queue(OnOpened);
        made.Received += text => Queue(() => OnMessage(text), text.Length);
        made.Closed += _ => Queue(OnClosed);
        made.Open();

        void Queue(Action action, int length = 0)
        {
            length++;
            Interlocked.Add(ref waitingLength, length);
            actionQuene.Enqueue((made, action, length));
        }
    }

    protected override void OnFrame()
    {
        var heard = 0;
        for (; heard < MostInFrame && actionQuene.TryDequeue(out var told); heard++)
        {
            Interlocked.Add(ref waitingLength, -told.Length);
            if (told.From == socket) // Events of a socket that has been closed are ignored.
                told.Action();
        }
        if (heard > 0)
            listener.OnHeard();
        if (Time.RealNow >= reconnectAt)
            Connect();
        DoSendPack();
        FindTimeOutPack();
    }

    void OnOpened()
    {
        Note("Connected to server");
        RegisterRPC(Answer, Pack_OnResponse);
        RegisterRPC(SignedOut, System_OnLogout);
        connected = true;
        connTry = 0;
        listener.OnConnected();
    }

    void OnClosed()
    {
        Note("Connection is Closed!");
        socket = null;
        connected = false;
        var cutOff = sendingPack;
        sendingPack = null;
        if (cutOff is { MustArrive: true })
            packQueue.Insert(0, cutOff);
        listener.OnClose();
        foreach (var pack in packQueue.FindAll(static pack => pack.EndsWithLine))
            End(pack);
        if (cutOff is { MustArrive: false })
            End(cutOff);
        if (!Active || socket != null)
            return;
        if (connTry < ReconnectTry)
            reconnectAt = Time.RealNow + ReconnectInterval;
        else
            GiveUp();
    }

    /// <summary>Fails a request that the line has taken along, so that nobody waits for its time-out.</summary>
    void End(PackItem pack)
    {
        if (pack.EndsWithLine)
            pack.RetCode = ErrorCode.NET_DISCONNECT;
        Expire(pack);
    }

    /// <summary>Fails all requests at once, because no time-out runs while the transport is disabled.</summary>
    void GiveUp()
    {
        Active = false;
        foreach (var pack in packQueue.FindAll(IsPending))
            Expire(pack);
    }

    void DoSendPack()
    {
        if (IsSending || packQueue.Count == 0 || !IsAlive)
            return;
        var pack = sendingPack = packQueue[0];
        packQueue.RemoveAt(0);
        if (pack.id < 0)
            pack.id = nowPackID++;
        pack.StartTime = RealTime.time;
        pack.RetCode = ErrorCode.DEFAULT;
        pack.SendTimes++;
        socket!.Send(config.Encode(pack.ToJson().ToString()));
    }

    /// <summary>
    /// While nothing can be sent, the first queued request times out too. If the player is asked about it, it stays queued for the next
    /// connection.
    /// </summary>
    void FindTimeOutPack()
    {
        var pack = sendingPack ?? packQueue.Find(pack => !pack.MustArrive);
        if (pack != null && RealTime.time > pack.StartTime + TimeOut && (IsSending || IsPending(pack)))
            Expire(pack);
    }

    static bool IsPending(PackItem pack) => pack.RetCode == ErrorCode.DEFAULT;

    void Expire(PackItem pack)
    {
        if (IsPending(pack))
            pack.RetCode = ErrorCode.NET_CONNECT_ERROR;
        HandlePack(0, pack);
    }

    void HandlePack(int index, PackItem pack)
    {
        sendingPack = null;
        if (!listener.OnResponse(index, pack))
        {
            Take(pack);
            pack.InvokeCallback();
        }
        DoSendPack();
    }

    void OnMessage(string text)
    {
        PackItem message;
        try
        {
            text = config.Decode(text);
            message = new(JObject.Parse(text));
        }
        catch (Exception e)
        {
            Log.Error("[WebSocketPack] OnMessage format error! Content=" + text);
            Log.Exception(e);
            return;
        }
        Dispatch(message);
    }

    /// <summary>Hands an answer or a push to the handler that is registered for its name.</summary>
    internal void Dispatch(PackItem message)
    {
        var name = $"{message.M}.{message.A}";
        if (!rpcMap.TryGetValue(name, out var handler))
        {
            Log.Error($"[WebSocketPack] RPC [{name}] not found! P={message.P}");
            return;
        }
        PackItem.NowInvokingPack = message;
        try
        {
            handler(message.P!);
            if (name != Answer)
                Note($"RPC [{name}], P={message.P}");
        }
        catch (Exception e)
        {
            Log.Error($"[WebSocketPack] RPC Error! [{name}], P={message.P}");
            Log.Exception(e);
        }
        finally
        {
            PackItem.NowInvokingPack = null;
        }
    }

    /// <summary>[id of the request, its answer]</summary>
    public void Pack_OnResponse(JArray args)
    {
        var id = args[0].AsInt();
        if (sendingPack?.id != id)
        {
            Log.Error($"[WebSocketPack] Pack with ID {id} not found!");
            return;
        }
        var pack = sendingPack;
        pack.SetNetMsg(args[1].AsArray());
        HandlePack(0, pack);
    }

    /// <summary>[the text for the player]</summary>
    public void System_OnLogout(JArray args) => listener.OnDisconnected((args.Count > 0 ? args[0].GetString() : null) ?? "您与服务器已断开连接！");

    /// <summary>Writes a line to the log when logging is on.</summary>
    void Note(string text)
    {
        if (config.IsLogEnable)
            Log.Info("[WebSocketPack] " + text);
    }
}
