namespace Engine;

public sealed class DelayedCall
{
    internal DelayedCall() { }

    public bool Pending => throw new NotImplementedException();
    public void Cancel() => throw new NotImplementedException();
}
