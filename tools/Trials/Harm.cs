using System.IO.Compression;
using System.Security.Cryptography;
using System.Text;
using System.Text.Json.Nodes;
using Microsoft.AspNetCore.Http;
using Server.Game;

namespace Trials;

/// <summary>What a server does to the game, or lets another player do.</summary>
sealed record Harm(string Name, string What)
{
    const int Part = 1 << 20;

    /// <summary>Answers requests in the place of the real server, by the first part of their paths.</summary>
    public Dictionary<string, Func<HttpContext, Task>> Answers { get; init; } = [];

    /// <summary>Whether it lies in what is drawn.</summary>
    public bool IsSeen { get; init; }

    /// <summary>The requests whose answers get far longer lists.</summary>
    public string[] LongAnswers { get; init; } = [];

    /// <summary>What happens once the player is in the city.</summary>
    public Func<HarmfulServer, Task>? InCity { get; init; }

    public static readonly Harm[] All =
    [
        new("Link", "Another player's chat link claims a hero of rank 2147483647") { InCity = server => Task.Run(() => SendLink(server)) },
        WithNotices("Picture", "Small pictures claim to be huge", [.. from side in (int[])[30_000, 50_000, 65_537] select Picture($"png?{side}"), .. from number in Enumerable.Range(0, 40) select Picture($"quick?{number}")]),
        WithNotices("EndlessPicture", "Pictures never end", [.. from number in Enumerable.Range(0, 5) select Picture($"endless?{number}")]),
        WithNotices("File", "Pictures are files of the machine, or of another one", [Picture("file:///etc/passwd"), Picture("file:////192.0.2.1/share/x.png"), Picture("file://../../../../etc/passwd")]),
        WithNotices("Text", "Notices have three million characters, or nothing but tags and signs that can't be seen",
        [
            (0, new string('字', 3_000_000)), (0, new string('<', 300_000)),
            .. from part in (string[])["<color=#ff0000>", "<b><i>字", "<size=2000000000>字", "<size=-1>字</size>", "\u202e\0\a字", "a\u0301\u0301\u0301", "[em", "\n"]
               select (0, string.Concat(Enumerable.Repeat(part, 20_000))),
        ]),
        WithNotices("Notices", "There are two hundred thousand notices", Enumerable.Repeat((0, "x"), 200_000)),
        new("EndlessList", "The list of servers never ends") { Answers = { ["/gate"] = Endless } },
        new("LargeList", "The list of servers holds ten million numbers") { Answers = { ["/gate"] = context => Answer(context, $"[{string.Concat(Enumerable.Repeat("1,", 10_000_000))}1]") } },
        new("WrongList", "A server in the list has an impossible id") { Answers = { ["/gate"] = context => Answer(context, """{"code":0,"result":{"last":"1","servers":[{"id":"1","uuid":"../x","name":"n","tag":"","ip":"127.0.0.1","port":"1","status":1}],"notice":{}}}""") } },
        new("PackedUpdate", "The answer about updates unpacks to twenty gigabytes") { Answers = { ["/update"] = Packed } },
        WithPatch("WordsPatch", "A broken list of words is downloaded", "DFA", "rubbish"u8.ToArray()),
        WithPatch("LongWordsPatch", "A list of words unpacks to two gigabytes", "DFA", Pack("DFA.txt", 2000)),
        WithPatch("SettingsPatch", "Broken settings are downloaded", "Settings", "rubbish"u8.ToArray()),
        WithPatch("TablesPatch", "Broken tables are downloaded", "Tables", Pack("Tables.db", 1)),
        WithPatch("NamePatch", "A downloaded file has an impossible name", "a\0b", "x"u8.ToArray()),
        new("Flood", "Messages come without a pause") { InCity = server => Flood(server, """{"id":0,"M":"Nobody","A":"Knows","P":[1]}""") },
        new("MailFlood", "News of mail comes without a pause") { InCity = server => Flood(server, """{"id":0,"M":"Mail","A":"OnNewMail","P":[]}""") },
        new("EndlessMessage", "A message never ends") { InCity = server => Flood(server, new string('a', Part), end: false) },
        new("LargeMessage", "A message holds ten million numbers") { InCity = server => server.Send($$"""{"id":0,"M":"Mail","A":"OnNewMail","P":[{{string.Concat(Enumerable.Repeat("1,", 10_000_000))}}1]}""") },
        new("SlowPictures", "The city's pictures come by one byte a second") { Answers = { ["/picture"] = Trickle }, InCity = _ => Task.CompletedTask },
        new("LongAnswers", "The lists in what the game asks for in the city have tens of thousands of entries")
        {
            LongAnswers = ["Activity.QueryActivity", "ActivityShop.QueryShop", "Mall.QueryPackage", "Friend.GetMyFriends", "Arena.GetLeaderBoard", "PublicChat.GetMsg"],
            InCity = _ => Task.CompletedTask,
        },
        new("Trumpets", "Trumpets that claim to play two billion times come without a pause") { InCity = server => Flood(server, """{"id":0,"M":"Trumpet","A":"OnMsg","P":[{"PlayerName":"x","Type":0,"Msg":"x","Interval":1,"PlayTimes":2147483647,"StartTime":1,"EndTime":99999999999,"Player":{"ID":"1_1"}}]}""") },
    ];

    static Harm WithNotices(string name, string what, IEnumerable<(int Type, string Content)> notices) => new(name, what)
    {
        IsSeen = true,
        Answers =
        {
            ["/notice"] = context => Answer(context, new JsonObject
            {
                ["code"] = 0,
                ["result"] = new JsonObject(notices.Select((notice, i) => KeyValuePair.Create($"{100 + i}", (JsonNode?)new JsonObject
                {
                    ["id"] = 100 + i, ["type"] = notice.Type, ["version"] = 1, ["title"] = "x", ["sort"] = 1, ["url"] = "x",
                    ["content"] = notice.Content.StartsWith('/') ? $"http://{context.Request.Host}{notice.Content}" : notice.Content,
                }))),
            }.ToJsonString()),
            ["/png"] = context => Answer(context, HugePicture.Png(int.Parse(context.Request.QueryString.Value![1..]))),
            ["/quick"] = context => Answer(context, HugePicture.Quick(4096)),
            ["/endless"] = Endless,
        },
    };

    /// <param name="address">Of a file, or a path on this server.</param>
    static (int Type, string Content) Picture(string address) => (1, address.Contains(':') ? address : "/" + address);

    static Harm WithPatch(string name, string what, string file, byte[] bytes) => new(name, what)
    {
        Answers =
        {
            ["/update"] = context => Answer(context, new JsonObject
            {
                ["code"] = 0, ["Type"] = 2, ["Version"] = 1, ["PatchVersion"] = 1, ["Info"] = "x", ["URL"] = $"http://{context.Request.Host}/file",
                ["Patches"] = new JsonObject { [file] = new JsonObject { ["Version"] = 1, ["Size"] = 1, ["MD5"] = Convert.ToHexStringLower(MD5.HashData(bytes)) } },
            }.ToJsonString()),
            ["/file"] = context => Answer(context, bytes),
        },
    };

    static byte[] Pack(string name, int parts)
    {
        var file = new MemoryStream();
        using (var archive = new ZipArchive(file, ZipArchiveMode.Create, leaveOpen: true))
        using (var entry = archive.CreateEntry(name, CompressionLevel.Fastest).Open())
            for (var i = 0; i < parts; i++)
                entry.Write(Blanks('a'));
        return file.ToArray();
    }

    static byte[] Blanks(char character = ' ') => Encoding.ASCII.GetBytes(new string(character, Part));

    static Task Answer(HttpContext context, string text) => Answer(context, Encoding.UTF8.GetBytes(text));
    static Task Answer(HttpContext context, byte[] bytes) => context.Response.Body.WriteAsync(bytes).AsTask();

    static async Task Endless(HttpContext context)
    {
        for (var part = Blanks(); ;)
            await context.Response.Body.WriteAsync(part, context.RequestAborted);
    }

    static async Task Trickle(HttpContext context)
    {
        for (; ; await Task.Delay(1000, context.RequestAborted))
        {
            await context.Response.Body.WriteAsync(" "u8.ToArray(), context.RequestAborted);
            await context.Response.Body.FlushAsync(context.RequestAborted);
        }
    }

    static async Task Packed(HttpContext context)
    {
        context.Response.Headers.ContentEncoding = "gzip";
        await using var packed = new GZipStream(context.Response.Body, CompressionLevel.Fastest);
        var part = Blanks();
        for (var i = 0; i < 20_000; i++)
            await packed.WriteAsync(part, context.RequestAborted);
    }

    static async Task Flood(HarmfulServer server, string text, bool end = true)
    {
        while (true)
            await server.Send(text, end);
    }

    static void SendLink(HarmfulServer server)
    {
        using var other = new Script(server.Real, "new", Zone.All[^1].Number); // Where the game leads a player at first.
        var link = JsonNode.Parse("""{"Msg":"hello","AttachInfo":{"Type":0,"HrefInfo":[[2,[8030001,6,6,62,0,[],[],[],{"0":2147483647,"1":2147483647,"2":0},null,null]]]}}""")!;
        if (other.Ask("PublicChat.Send", link) is null)
            throw new InvalidOperationException("The server has refused the message");
    }
}
