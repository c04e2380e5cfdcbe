using System.Net;
using System.Text;

namespace Engine;

/// <summary>
/// A request to one of the <see cref="Hosts"/>, or for a file of the game. Poll it, let a routine wait for it, or <see cref="Block"/>
/// on the game's own thread. Time-outs are the caller's.
/// </summary>
public sealed class WebRequest : IWait, IDisposable
{
    /// <summary>A file may lie wherever a server says. A form carries the account, so no redirect takes it along.</summary>
    static readonly HttpClient files = Client(followsRedirects: true), forms = Client(followsRedirects: false);

    /// <summary>In bytes: for a service's answer to a form, and for all files and answers that load at once. No honest ones come near.</summary>
    const long LongestAnswer = 32 << 20, MostAtOnce = 128 << 20;

    static readonly List<Task> started = [];

    /// <summary>The bytes of all answers that are still loading.</summary>
    static long loading;

    readonly CancellationTokenSource given = new();
    readonly Task work;
    volatile float progress;
    Texture? picture;

    /// <summary>The work runs entirely on other threads, so it never waits for the game thread.</summary>
    WebRequest(Func<WebRequest, Task> load)
    {
        work = Task.Run(async () =>
        {
            try
            {
                await load(this);
                progress = 1;
            }
            catch (Exception e)
            {
                Error = given.IsCancellationRequested ? "The request was given up" : e.Message;
            }
        });
        started.RemoveAll(task => task.IsCompleted);
        started.Add(work);
    }

    static HttpClient Client(bool followsRedirects) =>
        new(new SocketsHttpHandler { UseCookies = false, AllowAutoRedirect = followsRedirects, AutomaticDecompression = DecompressionMethods.All })
        {
            Timeout = Timeout.InfiniteTimeSpan,
        };

    /// <summary>Whether any request still waits for its answer.</summary>
    internal static bool IsAnyUnderWay => started.Exists(task => !task.IsCompleted);

    public static WebRequest Get(string address) => new(request =>
        address.StartsWith("file://", StringComparison.OrdinalIgnoreCase) ? request.ReadFile(address) : request.Fetch(HttpMethod.Get, address));

    /// <summary>Posts a form with its fields in the given order.</summary>
    public static WebRequest Post(string address, IEnumerable<KeyValuePair<string, string>> fields)
    {
        var form = new FormUrlEncodedContent(fields);
        return new(request => request.Fetch(HttpMethod.Post, address, form));
    }

    public bool Done => work.IsCompleted;

    /// <summary>Null on success.</summary>
    public string? Error { get; private set; }
    public int Status { get; private set; }

    /// <summary>0 to 1; 1 only when all has arrived.</summary>
    public float Progress => progress;
    public byte[] Bytes { get; private set; } = [];
    public string Text => Encoding.UTF8.GetString(Bytes);

    /// <summary>Null if the response is not an image.</summary>
    public Texture? Picture => picture ??= Done && Error is null ? Texture.Decode(Bytes) : null;

    public void Block() => work.Wait();

    /// <summary>Cancels the request.</summary>
    public void Dispose() => given.Cancel();

    async Task ReadFile(string address)
    {
        // Paths are often appended to "file://" without URL escaping. A look at one elsewhere could already tell another machine who plays.
        var path = address["file://".Length..];
        Bytes = await File.ReadAllBytesAsync(Files.IsReadable(path) && File.Exists(path) ? path : Files.Readable(new Uri(address).LocalPath), given.Token);
    }

    async Task Fetch(HttpMethod method, string address, HttpContent? form = null)
    {
        Hosts.Check(address, fetches: method == HttpMethod.Get);
        using var message = new HttpRequestMessage(method, address) { Content = form };
        if (Hosts.PassFor(address) is { } pass)
            message.Headers.Authorization = new("Bearer", pass);
        using var response = await (form is null ? files : forms).SendAsync(message, HttpCompletionOption.ResponseHeadersRead, given.Token);
        Status = (int)response.StatusCode;

        var length = response.Content.Headers.ContentLength;
        using var stream = await response.Content.ReadAsStreamAsync(given.Token);
        Bytes = await ReadAll(stream, length, method == HttpMethod.Post ? LongestAnswer : MostAtOnce);
        if (method == HttpMethod.Post)
            Hosts.LearnSources(Text);
        if (!response.IsSuccessStatusCode)
            Error = $"The server answered {Status} {response.ReasonPhrase}";
    }

    async Task<byte[]> ReadAll(Stream stream, long? length, long longest)
    {
        var answer = new MemoryStream();
        var part = new byte[32 * 1024];
        try
        {
            while (await stream.ReadAsync(part, given.Token) is > 0 and var count)
            {
                answer.Write(part, 0, count);
                if (Interlocked.Add(ref loading, count) > MostAtOnce || answer.Length > longest)
                    throw new InvalidDataException("The answer is too long");
                if (length > 0)
                    progress = Math.Min((float)answer.Length / length.Value, .99f);
            }
            return answer.ToArray();
        }
        finally
        {
            Interlocked.Add(ref loading, -answer.Length);
        }
    }
}
