namespace GameClient;

/// <summary>A part of a hero with a red dot of its own. The dot exists, and follows changes, only while it is enabled.</summary>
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
            if (value)
            {
                NotifyMark = new();
                Watch(NotifyMark);
                CheckNotify();
            }
            else
            {
                Unwatch();
                NotifyMark!.Reset();
                NotifyMark = null;
            }
        }
    }

    /// <summary>Lights or clears the dot.</summary>
    public abstract void CheckNotify();

    /// <summary>Gives the new mark its parents and subscribes to whatever can change it.</summary>
    protected abstract void Watch(NotifyMark mark);

    protected abstract void Unwatch();
}
