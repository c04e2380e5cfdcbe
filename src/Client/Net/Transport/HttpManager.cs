namespace ZorvPlugin.Http;

/// <summary>Runs the game's web requests in the background and calls their callbacks on the main thread.</summary>
public class HttpManager : Component
{
    /// <summary>The error of a request that took too long.</summary>
    public const string TIMEOUT_ERROR = "TimeOut";

    /// <summary>In seconds.</summary>
    public const float DEFAUT_TIMEOUT = 20;

    static HttpManager? _ins;
    readonly List<HttpRequest> _reqests = [];

    public static HttpManager ins
    {
        get
        {
            if (!_ins)
                _ins = ServiceObject.Add<HttpManager>();
            return _ins;
        }
    }

    /// <param name="timeOut">In seconds; 0 or less waits for ever.</param>
    public static void Post(
        string url, IEnumerable<KeyValuePair<string, string>> form, OnHttpResponse? onResponse, OnProgress? onProgress, float timeOut) =>
        ins.Add(WebRequest.Post(url, form), onResponse, onProgress, timeOut);

    public static void SimplePost(
        string url, IEnumerable<KeyValuePair<string, string>> form, OnHttpResponse? onResponse, OnProgress? onProgress = null) =>
        Post(url, form, onResponse, onProgress, DEFAUT_TIMEOUT);

    /// <param name="TimeOut">In seconds; 0 or less waits for ever.</param>
    public static void Get(string url, OnHttpResponse? onResponse, OnProgress? onProgress, float TimeOut) =>
        ins.Add(WebRequest.Get(url), onResponse, onProgress, TimeOut);

    public static void SimpleGet(string url, OnHttpResponse? onResponse, OnProgress? onProgress = null) =>
        Get(url, onResponse, onProgress, DEFAUT_TIMEOUT);

    void Add(WebRequest www, OnHttpResponse? onDone, OnProgress? onProgress, float timeOut) =>
        _reqests.Add(new(www, onDone, onProgress, Time.RealNow, timeOut));

    protected override void OnFrame()
    {
        for (var i = 0; i < _reqests.Count;)
        {
            var request = _reqests[i];
            var done = request.www.Done;
            if (done || request.IsLate)
            {
                _reqests.RemoveAt(i);
                if (!done)
                    request.www.Dispose();
                request.onDone?.Invoke(done ? request.www.Error : TIMEOUT_ERROR, request.www);
            }
            else
                i++;
            request.onProgress?.Invoke(request.www.Progress);
        }
    }
}
