namespace Engine;

/// <summary>A background load. Its result arrives between frames, and routines can wait for it.</summary>
public sealed class Loading<T> : IWait where T : class
{
    Action<T?>? finished;

    internal Loading() { }

    public bool Done { get; private set; }
    public float Progress { get; internal set; }

    /// <summary>Null when there is no such resource.</summary>
    public T? Result { get; private set; }

    /// <summary>Called at once when the load is already done.</summary>
    public event Action<T?>? Finished
    {
        add
        {
            if (Done)
                GameLoop.Run(value, Result);
            else
                finished += value;
        }
        remove => finished -= value;
    }

    internal void Finish(T? result)
    {
        Result = result;
        Progress = 1;
        Done = true;
        GameLoop.Run(finished, result);
        finished = null;
    }
}
