namespace ZorvPlugin.Http;

/// <param name="error">None when it went well.</param>
public delegate void OnHttpResponse(string? error, WebRequest www);
