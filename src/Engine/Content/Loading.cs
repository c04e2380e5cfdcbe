namespace Engine;

/// <summary>A load in the background. Its answer arrives between two frames; routines can wait for it.</summary>
public sealed class Loading<T> : IWait where T : class
{
    internal Loading() { }

    public bool Done { get; internal set; }
    public float Progress { get; internal set; }

    /// <summary>None when there is no such resource.</summary>
    public T? Result { get; internal set; }

    public event Action<T?>? Finished { add => throw new NotImplementedException(); remove => throw new NotImplementedException(); }
}
