/*
 * Checks the update protocol end to end: asking for an update, downloading patches, verifying them
 * and reporting to the listener. The class plays both sides. As the server, Serve takes a prepared
 * reply from answers for a POST and a text from files for a download, and writes both to heard. As
 * the listener, it writes the steps to told and agrees to downloads at once. A test therefore
 * queues its answers first, calls Check, waits with Until for the last step and compares the two
 * lists.
 */
using System.Net.Sockets;
using System.Web;
using ZorvPlugin.Common;
using ZorvPlugin.Data.Json;
using ZorvPlugin.Security;
using ZorvPlugin.Update;

namespace Tests;

public class UpdateTests : DownloadTest, IUpdateListener
{
    /// <summary>
    /// Written with single quotes for easier reading; Serve turns them into double quotes before
    /// sending.
    /// </summary>
    const string UpToDate = "{'code':0,'PatchVersion':3}";

    readonly SmallServer server;
    readonly Queue<string> answers = [];
    readonly List<string> heard = [], told = [];

    /// <summary>What the service offers for download; a text that ends with "…" is cut off there.</summary>
    readonly Dictionary<string, string> files = new() { ["One"] = "一", ["Two"] = "二", ["Three"] = "三" };

    public UpdateTests() => server = new(Serve);

    async Task Serve(string request, NetworkStream stream)
    {
        if (request.StartsWith("POST"))
        {
            heard.Add(HttpUtility.ParseQueryString(request.Split("\r\n\r\n")[1])["Data"]!);
            await SmallServer.Answer(stream, "200 OK", answers.Dequeue().Replace('\'', '"'));
            return;
        }
        // "GET /One-1 HTTP/1.1" split at slashes and hyphens gives "One" as its second piece.
        var name = request.Split('/', '-')[1];
        heard.Add(request.Split(' ')[1]);
        // A cut file announces 1000 bytes and sends far fewer, so the download breaks off before
        // its end.
        await SmallServer.Answer(stream, files[name].EndsWith('…') ? "200 OK\r\nContent-Length: 1000" : "200 OK", files[name]);
    }

    /// <summary>
    /// The doubled braces leave {0}-{1} in the URL, which the client fills with patch name and
    /// version, such as One-1.
    /// </summary>
    string Offer(params string[] patches) => $"{{'code':0,'Type':2,'PatchVersion':3,'Info':'新','URL':'http://{server.Address}/{{0}}-{{1}}','Patches':{{{string.Join(',', patches)}}}}}";
    /// <summary>
    /// An empty text gives an empty MD5, which tells the client to remove the patch rather than
    /// load it.
    /// </summary>
    static string Entry(string name, string text, int version = 1) => $"'{name}':{{'Version':{version},'Size':1.5,'MD5':'{(text == "" ? "" : MD5Util.GetMD5(text).ToUpper())}'}}";
    /// <summary>
    /// Names that begin with a dot are left out, since the folder also holds the client's own
    /// index.
    /// </summary>
    static string[] Downloads => [.. Directory.EnumerateFiles(ResManager.FullDownloadDir).Select(file => Path.GetFileName(file)).Where(name => name[0] != '.').Order()];

    void Check(int version = 300)
    {
        told.Clear();
        heard.Clear();
        UpdateManager.Ins.CheckUpdate(version, $"http://{server.Address}/update", new() { ["User"] = "u", ["Platform"] = 3 }, this);
    }

    void Until(string last) => Until(() => told.Count > 0 && told[^1].StartsWith(last));

    [Fact]
    public void Downloads_what_is_new_and_goes_on_where_it_broke_off()
    {
        Assert.Equal(-1, UpdateManager.Ins.PatchVersionCode);
        Download("Old", [1]);
        files["Two"] = "二…";
        // Of four entries three are to be loaded, 1.5 each, hence 4.5. Old has an empty MD5: it
        // adds no size and is deleted.
        answers.Enqueue(Offer(Entry("One", "一"), Entry("Old", ""), Entry("Two", "二"), Entry("Three", "三", 7)));
        Check();
        Until("fail");
        Assert.Contains("下载补丁包出错Two", TakeError());
        Assert.Equal("""{"Version":300,"PatchVersion":0,"User":"u","Platform":"3"}""", heard[0]);
        Assert.Equal("found 新 4.5", told[0]);
        // Three is not requested once Two has failed.
        Assert.Equal(["/One-1", "/Two-1"], heard[1..]);
        Assert.Equal(["One"], Downloads);

        files["Two"] = "二";
        heard.Clear();
        answers.Enqueue(UpToDate);
        // Going on skips One, which is already complete, but still counts it: Three is 3 of 3.
        // When the files are verified, the client asks again, now with PatchVersion 3.
        UpdateManager.Ins.GotoPatchUpdate();
        Until("pass");
        Assert.Equal("finish, verify, verified, pass", string.Join(", ", told[^4..]));
        Assert.Equal(["/Two-1", "/Three-7"], heard[..2]);
        Assert.Contains("Three 3/3", told);
        Assert.Equal("""{"Version":300,"PatchVersion":3,"User":"u","Platform":"3"}""", heard[^1]);
        Assert.Equal(["One", "Three", "Two"], Downloads);
        Assert.Equal(3, UpdateManager.Ins.PatchVersionCode);

        answers.Enqueue(UpToDate);
        // Another program version makes the old patches void: the folder is emptied and the patch
        // version starts at 0 again.
        Check(301);
        Until("pass");
        Assert.Empty(Downloads);
        Assert.Contains("\"PatchVersion\":0", heard[0]);
    }

    [Fact]
    public void Repairs_bad_files_once()
    {
        answers.Enqueue(Offer(Entry("One", "一"), Entry("Two", "二")));
        answers.Enqueue(UpToDate);
        Check();
        Until("pass");

        // Overwrites a patch with other content, so that its MD5 no longer fits when it is
        // verified.
        Download("Two", [1]);
        // The reply names no patches but gives the URL from which the bad file can be fetched
        // again.
        answers.Enqueue(UpToDate.Replace("3}", $"3,'URL':'http://{server.Address}/{{0}}-{{1}}'}}"));
        answers.Enqueue(UpToDate);
        Check();
        Until("pass");
        Assert.Equal(["verify", "found  1.5", "unverified"], told[..3]);
        // The listener asks for the download twice, in OnFindPatchUpdate and in OnVerifyFail, yet
        // there is one download between the two queries and a single pass.
        Assert.Equal(3, heard.Count);
        Assert.Equal("/Two-1", heard[1]);
        Assert.Equal(1, told.Count(step => step == "pass"));
    }

    /// <summary>
    /// The first two texts fit their MD5, so it is the name that is refused. In the last row the
    /// name is good but the served text differs from the announced one.
    /// </summary>
    [Theory]
    [InlineData("../One", "一")]
    [InlineData(".patchIndex", "一")]
    [InlineData("a\\b", "")]
    [InlineData("", "")]
    [InlineData("One", "something else")]
    public void Refuses_bad_names_and_other_files_than_were_announced(string name, string text)
    {
        answers.Enqueue(Offer(Entry(name, text).Replace("\\", "\\\\")));
        Check();
        Until("fail");
        TakeError();
        Assert.Empty(Downloads);
        Assert.False(File.Exists(Path.Combine(App.DataFolder, "One")));
    }

    [Fact]
    public void Refuses_files_without_end()
    {
        // A hundred thousand removals need no download at all, so the number of entries alone must
        // lead to the refusal, right after "found".
        answers.Enqueue(Offer([.. Enumerable.Range(0, 100_000).Select(number => Entry($"{number}", ""))]));
        Check();
        Until("fail");
        TakeError();
        Assert.Equal(2, told.Count);
    }

    /// <summary>
    /// Replies that can not be read or have an unknown Type become 1002 with a retry. One without a
    /// code gives -1, and an error sent by the service keeps its own code, type and text.
    /// </summary>
    [Theory]
    [InlineData("", 1002, ErrorCodeType.Retry, "通信数据异常，请稍后再试！")]
    [InlineData("<html>", 1002, ErrorCodeType.Retry, "通信数据异常，请稍后再试！")]
    [InlineData("{'code':0,'Type':7}", 1002, ErrorCodeType.Retry, "通信数据异常，请稍后再试！")]
    [InlineData("{}", -1, ErrorCodeType.Tip, "未知错误信息")]
    [InlineData("{'code':2003,'error':{'type':2,'info':'x'}}", 2003, ErrorCodeType.Notify, "x")]
    public void Tells_why_there_is_no_answer(string answer, int code, ErrorCodeType type, string info)
    {
        answers.Enqueue(answer);
        Check();
        Until("error");
        Assert.Equal([$"error {code} {type} {info}"], told);
    }

    [Fact]
    public void Waits_fifteen_seconds()
    {
        using var slow = new SmallServer((_, _) => Task.Delay(Timeout.Infinite));
        UpdateManager.Ins.CheckUpdate(300, $"http://{slow.Address}/", [], this);
        // One frame of 14.9 seconds stays below the limit, and 0.2 more passes it.
        Frames(1, 14.9f);
        Assert.Empty(told);
        Frames(1, .2f);
        Assert.StartsWith("error 1001 Retry", Assert.Single(told));

        // The check that timed out must not stand in the way of a new one; only "main" is told.
        answers.Enqueue("{'code':0,'Type':1,'Info':'大版本'}");
        Check();
        Until("main");
        Assert.Equal(["main 大版本"], told);
    }

    void IUpdateListener.OnPassUpdate(JObject? info) => told.Add("pass");
    void IUpdateListener.OnFindMainUpdate(string info) => told.Add("main " + info);

    void IUpdateListener.OnFindPatchUpdate(string info, float size, JObject? responseJObj)
    {
        told.Add($"found {info} {size}");
        // Stands for a player who agrees at once.
        UpdateManager.Ins.GotoPatchUpdate();
    }

    void IUpdateListener.OnPatchDownloadProgress(string patchName, float currentProgress, int currentPatch, int totalPatch) =>
        told.Add($"{patchName} {currentPatch}/{totalPatch}");

    void IUpdateListener.OnPatchDownloadFail(string error) => told.Add("fail");
    void IUpdateListener.OnPatchDownloadFinish() => told.Add("finish");
    void IUpdateListener.OnVerifyStart() => told.Add("verify");

    void IUpdateListener.OnVerifyFail()
    {
        told.Add("unverified");
        UpdateManager.Ins.GotoPatchUpdate();
    }

    void IUpdateListener.OnVerifySuccess() => told.Add("verified");
    void IUpdateListener.OnError(ErrorCode code) => told.Add($"error {code.Code} {code.Type} {code.Info}");

    public override void Dispose()
    {
        server.Dispose();
        base.Dispose();
    }
}
