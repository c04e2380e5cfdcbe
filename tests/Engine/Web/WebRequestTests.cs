/*
 * Runs WebRequest against a SmallServer whose answers each test writes by hand, and against
 * addresses of local files. Most tests create a request, call Block until it has ended and then
 * read Error, Text or Status. Failures of every tested kind, even a malformed address, must turn
 * up in Error and not as an exception. Only the progress test watches a request while it is still
 * running.
 */
using System.Text;

namespace Tests;

public class WebRequestTests
{
    [Fact]
    public void A_form_arrives_with_its_fields_in_order()
    {
        // Sends back the request's body, so that the test can read the encoded form in Text.
        using var server = new SmallServer((request, stream) =>
            SmallServer.Answer(stream, "200 OK", request.Split("\r\n\r\n")[1]));
        using var request = WebRequest.Post($"http://{server.Address}/", [new("z", "晓 & 钟"), new("a", "-5"), new("z", "")]);
        request.Block();
        Assert.Null(request.Error);
        // A space becomes +, an ampersand %26 and Chinese characters their UTF-8 bytes. The
        // repeated z stays in both places, and its empty value is kept.
        Assert.Equal("z=%E6%99%93+%26+%E9%92%9F&a=-5&z=", request.Text);
        Assert.Equal((200, 1), (request.Status, request.Progress));
    }

    [Fact]
    public void Blocking_needs_nothing_of_the_waiting_thread()
    {
        using var server = new SmallServer((_, stream) => SmallServer.Answer(stream, "200 OK", "here"));
        var before = SynchronizationContext.Current;
        // If the request posted any step it needs to the caller's context, that step would be
        // dropped and Block would never return.
        SynchronizationContext.SetSynchronizationContext(new Stuck());
        try
        {
            var request = WebRequest.Get($"http://{server.Address}/");
            request.Block();
            Assert.Equal("here", request.Text);
        }
        finally
        {
            SynchronizationContext.SetSynchronizationContext(before);
        }
    }

    [Fact]
    public void Servers_that_misbehave_end_in_an_error()
    {
        // The second word of the request line is the path. SmallServer closes the connection once
        // the answer's task ends, so "/half" breaks off after 4 of 100 announced bytes and
        // "/silent" ends without a byte.
        using var server = new SmallServer((request, stream) => request.Split(' ')[1] switch
        {
            "/missing" => SmallServer.Answer(stream, "404 Not Found", "no such page"),
            "/half" => SmallServer.Answer(stream, "200 OK\r\nContent-Length: 100", "half"),
            "/silent" => Task.CompletedTask,
            _ => stream.WriteAsync("no HTTP at all\r\n\r\n"u8.ToArray()).AsTask(),
        });
        foreach (var path in (string[])["/missing", "/half", "/silent", "/rubbish"])
        {
            using var request = WebRequest.Get($"http://{server.Address}{path}");
            request.Block();
            Assert.NotNull(request.Error);
            // The body of a 404 remains readable, but a half-received one is discarded.
            Assert.Equal(path == "/missing" ? "no such page" : "", request.Text);
        }
        // These fail without any server taking part, and Get itself must still return a request.
        foreach (var address in (string[])["http://127.0.0.1:1/", "no address", "", "file:///no/such/file"])
        {
            using var request = WebRequest.Get(address);
            request.Block();
            Assert.NotNull(request.Error);
        }
    }

    [Fact]
    public void An_answer_without_an_end_is_given_up()
    {
        using var server = new SmallServer(async (_, stream) =>
        {
            await SmallServer.Answer(stream, "200 OK");
            // Without a Content-Length only the client can put an end to this; the loop stops when
            // writing to the dropped connection throws.
            for (var part = new byte[1 << 20]; ;)
                await stream.WriteAsync(part);
        });
        using var request = WebRequest.Post($"http://{server.Address}/", []);
        request.Block();
        Assert.Equal("The answer is too long", request.Error);
        Assert.Empty(request.Bytes);
    }

    [Fact]
    public async Task Progress_grows_and_a_request_can_be_given_up()
    {
        using var server = new SmallServer(async (_, stream) =>
        {
            // 25 of 100 announced bytes make .25, and holding the connection open afterwards keeps
            // the progress there.
            await SmallServer.Answer(stream, "200 OK\r\nContent-Length: 100", new string('x', 25));
            await Task.Delay(Timeout.Infinite);
        });
        var request = WebRequest.Get($"http://{server.Address}/");
        while (request.Progress == 0)
            await Task.Delay(5, TestContext.Current.CancellationToken);
        Assert.Equal(.25f, request.Progress);
        Assert.False(request.Done);
        request.Dispose();
        // Block must also return for a request that was disposed midway.
        request.Block();
        Assert.NotNull(request.Error);
    }

    [Fact]
    public void Files_are_read_by_their_address()
    {
        // The space, %, # and 晓 would all be escaped in a proper address. The file must be found
        // both by its plain path and by the escaped form.
        var file = Path.Combine(Path.GetTempPath(), $"50% #{Guid.NewGuid():N} 晓.txt");
        File.WriteAllText(file, "text", Encoding.UTF8);
        var before = App.DataFolder;
        App.DataFolder = Path.GetTempPath();
        try
        {
            foreach (var address in (string[])["file://" + file, new Uri(file).AbsoluteUri])
            {
                var request = WebRequest.Get(address);
                request.Block();
                Assert.Null(request.Error);
                // Encoding.UTF8 writes a byte order mark first, so only the end of the text is
                // compared.
                Assert.EndsWith("text", request.Text);
            }
        }
        finally
        {
            // The folder is static and this class has no GameTest base to reset it.
            App.DataFolder = before;
            File.Delete(file);
        }
    }

    /// <summary>A context that never runs posted work, like the game thread while it blocks.</summary>
    sealed class Stuck : SynchronizationContext
    {
        public override void Post(SendOrPostCallback d, object? state) { }
    }
}
