namespace Game;

/// <summary>Separates two areas of a battlefield.</summary>
public class Door : Component
{
    public bool Opened;

    public virtual void Open(bool immediately) => Opened = true;
    public virtual void Close() => Opened = false;
}
