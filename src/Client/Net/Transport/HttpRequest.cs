namespace ZorvPlugin.Http;

/// <summary>A running web request and its callbacks.</summary>
sealed record HttpRequest(WebRequest www, OnHttpResponse? onDone, OnProgress? onProgress, double AddTime, float TimeOut)
{
    public bool IsLate => TimeOut > 0 && Time.RealNow - AddTime >= TimeOut;
}
