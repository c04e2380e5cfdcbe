/*
 * Runs the HTTP classes against small local servers, first single requests and then the batches of
 * HttpPack. The test class is itself the listener of HttpPack, and the callbacks write to the list
 * told, whose order the assertions check. Until and Frames let the client work until an answer or
 * a time limit is reached.
 */
using System.Web;
using ZorvPlugin.Http;
using ZorvPlugin.Pack;
using ZorvPlugin.Pack.Http;

namespace Tests;

public class HttpTests : GameTest, IHttpPackListener
{
    readonly List<string> told = [];

    /// <summary>
    /// The first body is one character of three bytes, which matches its length. The last one
    /// promises 30 bytes and ends after four, which must count as an error.
    /// </summary>
    [Theory]
    [InlineData("HTTP/1.1 200 OK\r\nContent-Length: 3\r\n\r\n好", "好")]
    [InlineData("HTTP/1.1 500 Broken\r\n\r\n", null)]
    [InlineData("what?", null)]
    [InlineData("HTTP/1.1 200 OK\r\nContent-Length: 30\r\n\r\nhalf", null)]
    public void Requests_end_once_with_an_answer_or_an_error(string answer, string? expected)
    {
        using var server = new SmallServer((_, stream) => stream.WriteAsync(System.Text.Encoding.UTF8.GetBytes(answer)).AsTask());
        float progress = -1;
        HttpManager.SimpleGet($"http://{server.Address}/", (error, www) => told.Add(error ?? www.Text), value => progress = value);
        Until(() => told.Count > 0);
        // Goes on for some frames, so that a second callback would show up in the list.
        Frames(5);
        var text = Assert.Single(told);
        if (expected != null)
            Assert.Equal((expected, 1), (text, progress));
    }

    [Fact]
    public void A_slow_server_is_waited_for_as_long_as_was_said()
    {
        using var server = new SmallServer((_, _) => Task.Delay(Timeout.Infinite));
        var address = $"http://{server.Address}/";
        // A limit of -1 means no limit, so this callback must not be heard from during the whole
        // test.
        HttpManager.Get(address, (error, _) => told.Add("never " + error), null, -1);
        HttpManager.Post(address, [], (error, _) => told.Add("15 " + error), null, 15);
        // This callback throws, so its timeout is found among the logged errors and not in told.
        HttpManager.SimplePost(address, [], (error, _) => throw new InvalidOperationException("20 " + error));
        // Stops just before the limit of 15 seconds; the next step takes the time to 15.1.
        Frames(1, 14.9f);
        Assert.Empty(told);
        Frames(1, .2f);
        Assert.Equal(["15 TimeOut"], told);
        Frames(3, 10);
        Assert.Contains("20 TimeOut", TakeError());
        Assert.Single(told);
    }

    [Fact]
    public void A_redirect_leads_to_any_file_but_takes_no_form_along()
    {
        var heard = new List<string>();
        using var other = new SmallServer((request, stream) =>
        {
            heard.Add(request.Split(' ')[0]);
            return SmallServer.Answer(stream, "200 OK", "there");
        });
        using var server = new SmallServer((_, stream) => SmallServer.Answer(stream, $"307 Temporary Redirect\r\nLocation: http://{other.Address}/"));
        // Only the first server is made known here, yet the GET has to follow the redirect to the
        // other one.
        Hosts.Learn($"http://{server.Address}/");
        var (file, form) = (WebRequest.Get($"http://{server.Address}/"), WebRequest.Post($"http://{server.Address}/", []));
        file.Block();
        form.Block();
        // The other server heard a single GET, so the form did not reach it.
        Assert.Equal(("there", "GET"), (file.Text, Assert.Single(heard)));
        Assert.NotNull(form.Error);
    }

    [Fact]
    public void Items_travel_together()
    {
        // The first reply leaves out item 2 and gives item 3 as an array instead of a string, so
        // only item 1 succeeds. The second is no JSON at all. The third answers both remaining
        // items.
        var answers = new Queue<string>(["""{"1":"[0,[]]","3":[0,[]]}""", "rubbish", """{"2":"[0,[]]","3":"[305,[1,\"no\",\"no\"]]"}"""]);
        var heard = new List<string>();
        using var server = new SmallServer((request, stream) =>
        {
            var form = HttpUtility.ParseQueryString(request.Split("\r\n\r\n")[1]);
            heard.Add($"{form["player_id"]} {form["token"]} {form["pack"]}");
            return SmallServer.Answer(stream, "200 OK", answers.Dequeue());
        });
        var transport = HttpPack.Ins;
        transport.Init(new() { PackURL = $"http://{server.Address}/", UserID = 7, Token = "t" }, this);

        PackItem New(string action, bool held = false) => new() { M = "Test", A = action, NotAutoSend = held };
        // Created before One but added after it, and it gets id 2: ids are given when an item is
        // added.
        var two = New("Two");
        two.CallBack = pack => Assert.False(pack.Success);
        transport.AddPack(New("One", held: true));
        transport.AddPack(two);
        transport.AddPack(two);
        Assert.Equal("[HttpPack] pack id 2 already exist!", TakeError());
        transport.AddPack(New("Three"));
        transport.AddBatchCallback(success => told.Add($"all {success}"));

        // No Send is needed, as the items that are not held set off the batch, and the held one
        // travels with them.
        Until(() => told.Contains("end"));
        Assert.Equal(["start 3", "end", "One ok", "0 Two 1002", "1 Three 1002"], told);
        Assert.Equal("""7 t [{"id":1,"M":"Test","A":"One","P":null},{"id":2,"M":"Test","A":"Two","P":null},{"id":3,"M":"Test","A":"Three","P":null}]""", heard[0]);
        told.Clear();

        transport.Send();
        Until(() => told.Contains("end"));
        Assert.Equal(["start 2", "end", "0 Two 1002", "1 Three 1002"], told);
        TakeError();
        Assert.Equal("[HttpPack] json err! content=rubbish", TakeError());
        told.Clear();

        // Two is answered with success, so the assertion in its callback throws and it ends with
        // 1004. Three ends with the server's 305. Neither is kept, and the batch callback hears of
        // the failure.
        transport.Send();
        Until(() => told.Contains("end"));
        Assert.Equal(["start 2", "end", "0 Two 1004", "1 Three 305", "all False"], told);
        TakeError();
        TakeError();
    }

    void IHttpPackListener.OnStartSend(List<PackItem> sendList) => told.Add($"start {sendList.Count}");
    void IHttpPackListener.OnEndSend(List<PackItem> sendList) => told.Add("end");
    void IHttpPackListener.OnFinish(PackItem pack) => told.Add($"{pack.A} ok");
    bool IHttpPackListener.OnErrorResponse(int index, PackItem pack)
    {
        told.Add($"{index} {pack.A} {pack.RetCode.Code}");
        // True keeps the item for the next Send, which is why both 1002 failures are sent again;
        // other codes end it.
        return pack.RetCode.Code == 1002;
    }
}
