namespace ZorvPlugin.Http;

/// <param name="progress">0 to 1.</param>
public delegate void OnProgress(float progress);
