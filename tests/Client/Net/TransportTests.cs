/*
 * Drives the WebSocket transport against small local servers and records what it reports. The
 * class is itself the listener: connection events and answers are written to told as short texts
 * such as "open" or "Do 0", and log lines go to lines. Tests queue requests with Add, which also
 * makes the transport connect, run frames until the expected texts are there, and compare them
 * with what GameServer heard. Time passes through frames, so time-outs and reconnects are reached
 * by long frames rather than real waiting. Transport is a single shared instance, set up anew by
 * the constructor with this test's config.
 */
using GameClient;
using ZorvPlugin.Data.Json;
using ZorvPlugin.Pack;
using ZorvPlugin.Pack.Socket;

namespace Tests;

public class TransportTests : GameTest, IWebSocketPackListener
{
    readonly PackConfig config = new() { IsLogEnable = true };
    readonly List<string> told = [], lines = [];
    Action<PackItem>? answered;
    /// <summary>
    /// Returned from OnResponse; true keeps the pack's own CallBack from being run.
    /// </summary>
    bool keepsCallbacks;

    public TransportTests()
    {
        Log.Written += line => lines.Add(line.Text);
        Transport.Init(config, this);
    }

    static WebSocketPack Transport => WebSocketPack.Ins;

    void IWebSocketPackListener.OnConnected() => told.Add("open");
    void IWebSocketPackListener.OnClose() => told.Add("closed");
    void IWebSocketPackListener.OnDisconnected(string info) => told.Add(info);
    void IWebSocketPackListener.OnRequest(PackItem pack) { }
    bool IWebSocketPackListener.OnResponse(int index, PackItem pack)
    {
        told.Add($"{pack.A} {pack.RetCode.Code}");
        answered?.Invoke(pack);
        return keepsCallbacks;
    }

    /// <summary>
    /// Without an argument the request carries 0, which is why the server hears "Cut 0". A held
    /// pack stays in the queue until AddAllWait is called.
    /// </summary>
    PackItem Add(string action, object? argument = null, bool first = false, bool held = false)
    {
        var pack = new PackItem { M = "Test", A = action, P = new JArray(new[] { argument ?? 0 }), NotAutoSend = held };
        Transport.AddPack(pack, first, false);
        return pack;
    }

    /// <summary>
    /// Compares the whole list, not just its beginning, so an unexpected event fails the test too.
    /// Clearing it lets the next call expect only what is new.
    /// </summary>
    void UntilTold(params string[] expected)
    {
        Until(() => told.Count >= expected.Length);
        Assert.Equal(expected, told);
        told.Clear();
    }

    [Fact]
    public void A_server_that_sends_without_a_pause_leaves_time_for_frames()
    {
        var sent = 0;
        using var server = SmallServer.ForSockets(async socket =>
        {
            for (var push = """{"M":"Test","A":"Push","P":[]}"""u8.ToArray(); ; sent++)
                await socket.SendAsync(push, System.Net.WebSockets.WebSocketMessageType.Text, true, default);
        });
        config.PackURL = $"ws://{server.Address}/";
        var heard = 0;
        Transport.RegisterRPC("Test.Push", _ =>
        {
            heard++;
            // A push costs a millisecond here while the server never pauses, so a frame that tried
            // to take in everything waiting could hardly end.
            Thread.Sleep(1);
        });
        Add("Do");
        Until(() => heard > 300);
        // No frames run during these sleeps. The server's count must come to rest, which shows
        // that the client does not go on reading pushes it can not handle.
        Thread.Sleep(500);
        var before = sent;
        Thread.Sleep(100);
        Assert.Equal(before, sent);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Requests_go_out_one_by_one(bool encrypted)
    {
        App.ContentFolder = BuiltContent.Folder;
        config.IsEncrypt = encrypted;
        using var server = new GameServer(config);
        var results = new List<bool>();
        var moved = Add("Do", "last");
        Add("Refuse", "second");
        Add("Do", "held", held: true);
        Add("Do", "first", first: true);
        // Adding a waiting pack again moves it to the end instead of sending it twice.
        Transport.AddPack(moved, false, false);
        moved.CallBack = pack => results.Add(pack.Msg![0].AsString() == "done" && PackItem.NowInvokingPack == pack);
        // Called when the batch is done, with false here because Refuse was answered with 305.
        Transport.AddBatchCallback(results.Add);

        UntilTold("open", "Do 0", "Refuse 305", "Do 0");
        Assert.Equal([true, false], results);
        Assert.Equal(["0 Do first", "1 Refuse second", "2 Do last"], server.Heard);
        // Releases the held pack, which gets the next number, 3.
        Transport.AddAllWait();
        UntilTold("Do 0");
        Assert.Equal("3 Do held", server.Heard.Last());
        // Nothing is waiting any more, so the callback runs at once with true.
        Transport.AddBatchCallback(results.Add);
        Assert.True(results[2]);
        App.ContentFolder = "";
    }

    [Fact]
    public void What_is_not_sent_yet_can_be_found_and_taken_back()
    {
        using var server = new GameServer(config);
        // Delay gets no answer in time and so blocks the line, which keeps the following packs
        // unsent.
        Add("Delay");
        Until(() => Transport.IsSending);
        Add("Do", 1);
        Add("Do", 2, held: true);
        Add("Refuse", 3);
        // Find looks only at packs not sent yet, so Delay, already on its way, is not found.
        Assert.Null(Transport.Find(pack => pack.A == "Delay"));
        Assert.Equal("2", Transport.Find(pack => pack.A == "Do" && pack.NotAutoSend)!.P![0].ToString());
        // Changing a waiting pack changes what is sent: the server hears 4, not 3.
        Transport.Find(pack => pack.A == "Refuse")!.P![0] = 4;
        Transport.RemoveAll(pack => pack.A == "Do");
        // One frame of 21 seconds passes the time-out and ends Delay with 1001.
        GameLoop.RunFrame(21);
        UntilTold("open", "Delay 1001", "Refuse 305");
        Assert.Equal(["0 Delay 0", "1 Refuse 4"], server.Heard);

        // The reset closes the connection and starts the numbering over, so the next request is 0
        // again.
        Transport.ResetClient();
        Assert.False(Transport.Active || Transport.IsAlive);
        Add("Refuse", 5); // "Do" would bring the late answer, too.
        UntilTold("open", "Refuse 305");
        Assert.Equal("0 Refuse 5", server.Heard.Last());
    }

    [Fact]
    public void Rubbish_is_noted_and_passed_over()
    {
        using var server = new GameServer(config);
        Add("Babble");
        UntilTold("open", "Babble 0");
        // Five unreadable messages log two errors each, the format error and one more; the call of
        // an unknown RPC logs a single one. Babble itself is still answered.
        for (var i = 0; i < 5; i++)
        {
            Assert.StartsWith("[WebSocketPack] OnMessage format error! Content=", TakeError());
            TakeError();
        }
        Assert.Equal("[WebSocketPack] RPC [No.One] not found! P=[]", TakeError());

        // This answer fails while it is handled, so the request stays open until its time-out.
        Add("Mumble");
        Until(() => lines.Any(line => line.Contains("RPC Error! [System.OnPackResponse]")));
        TakeError();
        TakeError();
        GameLoop.RunFrame(21);
        UntilTold("Mumble 1001");
    }

    [Fact]
    public void A_late_answer_is_not_taken_for_another()
    {
        using var server = new GameServer(config);
        Add("Delay");
        Until(() => Transport.IsSending);
        // After 19 seconds the request is still open, two more end it: the limit lies between 19
        // and 21.
        GameLoop.RunFrame(19);
        Assert.True(Transport.IsSending);
        GameLoop.RunFrame(2);
        Add("Do");
        UntilTold("open", "Delay 1001", "Do 0");
        // The late answer still carries ID 0, which no open request has by then, so it is logged
        // and Do keeps its own result.
        Assert.Equal("[WebSocketPack] Pack with ID 0 not found!", TakeError());
    }

    [Fact]
    public void The_server_speaks_unasked()
    {
        using var server = new GameServer(config);
        Transport.RegisterRPC("Chat.OnMessage", args => told.Add(args[0].AsString()));
        Add("Push", "hello");
        UntilTold("open", "hello", "Push 0");
        // A number makes AsString throw in the handler. The error is logged and the request is
        // answered all the same.
        Add("Push", 5);
        UntilTold("Push 0");
        Assert.Equal("[WebSocketPack] RPC Error! [Chat.OnMessage], P=[5]", TakeError());
        TakeError();
        Add("SignOut", "good night");
        UntilTold("good night", "SignOut 0");
        // With a number in place of the text, the listener gets the built-in message instead.
        Add("SignOut", 5);
        UntilTold("您与服务器已断开连接！", "SignOut 0");
    }

    [Fact]
    public void After_a_cut_the_rest_is_sent_on_a_new_line()
    {
        using var server = new GameServer(config);
        keepsCallbacks = true;
        var cut = Add("Cut");
        cut.CallBack = _ => told.Add("never");
        Add("Do");
        // The request that was on its way when the line broke ends with 1001 and is not sent again
        // by itself; Do stays queued for the new line.
        UntilTold("open", "closed", "Cut 1001");
        // Still short of the reconnect delay, so there is no connection yet.
        GameLoop.RunFrame(1.9f);
        Assert.False(Transport.IsAlive);
        Until(() => Transport.IsAlive, .05f);
        UntilTold("open", "Do 0");
        cut.A = "Retry";
        Transport.Retry(cut);
        UntilTold("Retry 0");
        // A retried pack keeps its old number 0, although Do has used 1 since.
        Assert.Equal(["0 Cut 0", "1 Do 0", "0 Retry 0"], server.Heard);
        Assert.Equal(2, cut.SendTimes);
    }

    [Fact]
    public void A_server_that_is_down_is_given_up_and_tried_again_when_asked()
    {
        // Starting and disposing a server leaves an address in config on which nobody listens.
        new GameServer(config).Dispose();
        var port = new Uri(config.PackURL).Port;
        Transport.ReconnectInterval = .5f;
        var pack = Add("Do");
        Until(() => !Transport.Active, .01f);
        Assert.Equal(10, lines.Count(line => line.Contains("Start connect URL")));
        Assert.Equal([.. Enumerable.Repeat("closed", 10), "Do 1001"], told);
        told.Clear();
        // The transport has given up, so these 30 seconds must bring no further attempt; a
        // "closed" would fail the next UntilTold.
        GameLoop.RunFrame(30);

        using var server = new GameServer(config, port);
        Transport.AddPack(pack, true, true);
        UntilTold("open", "Do 0");
        Assert.Single(server.Heard);
    }

    [Fact]
    public void Giving_up_ends_every_request()
    {
        var server = new GameServer(config);
        Add("Do");
        UntilTold("open", "Do 0");
        // Packs with and without this flag are mixed, and all three must end: the one on its way
        // first, then the two queued in their order.
        Add("Delay").NotShowWating = true;
        Until(() => Transport.IsSending);
        server.Dispose();
        Add("Do");
        Add("Refuse").NotShowWating = true;
        Transport.ReconnectInterval = .1f;
        Until(() => !Transport.Active && told.Contains("Do 1001"));
        Assert.Equal(["Delay 1001", "Do 1001", "Refuse 1001"], told.Where(line => line.EndsWith("1001")));
    }

    [Theory]
    [InlineData("")]
    [InlineData("wss://127.0.0.1/")]
    [InlineData("127.0.0.1:80")]
    [InlineData("/game")]
    public void Other_addresses_are_refused(string address)
    {
        config.PackURL = address;
        Add("Do");
        // The address is refused before any attempt to connect, so told holds no "closed", only
        // the 1001 after the time-out.
        Assert.Equal("[WebSocketPack] Incorrect URL:" + address, TakeError());
        GameLoop.RunFrame(1);
        GameLoop.RunFrame(21);
        Assert.Equal(["Do 1001"], told);
    }
}
