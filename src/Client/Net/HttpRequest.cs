namespace ZorvPlugin.Http;

/// <summary>A request under way, and who waits for it.</summary>
sealed record HttpRequest(WebRequest www, OnHttpResponse? onDone, OnProgress? onProgress, double AddTime, float TimeOut)
{
    public bool IsLate => TimeOut > 0 && Time.RealNow - AddTime >= TimeOut;
}
