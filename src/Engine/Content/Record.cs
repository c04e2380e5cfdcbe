namespace Engine;

/// <summary>Typed data from a template file, without an object of its own.</summary>
public abstract class Record : Asset
{
    /// <summary>Called once when all fields are filled.</summary>
    protected internal virtual void OnRead() { }
}
