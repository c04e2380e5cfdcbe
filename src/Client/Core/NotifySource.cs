namespace GameClient;

/// <summary>
/// Something with a red dot of its own, which exists only while it is enabled. It knows whether the dot is lit, and its owner asks it
/// again, as a hero does with all his parts.
/// </summary>
public abstract class NotifySource
{
    /// <summary>Null while <see cref="NotifyEnabled"/> is false.</summary>
    public NotifyMark? NotifyMark { get; private set; }

    public bool NotifyEnabled
    {
        get => NotifyMark != null;
        set
        {
            if (value == NotifyEnabled)
                return;
            NotifyMark?.Reset();
            NotifyMark = value ? NotifyMark.Below(ParentMarks) : null;
            CheckNotify();
        }
    }

    protected abstract bool IsLit { get; }
    protected virtual NotifyMark?[] ParentMarks => [];

    public virtual void CheckNotify() => NotifyMark?.ChangeNotify(IsLit);

    // For scripts.
    public void OnCheckNotify(EventEnum type, params object[] args) => CheckNotify();
    public void OnClientInited(EventEnum type, object[] args) => CheckNotify();
}
