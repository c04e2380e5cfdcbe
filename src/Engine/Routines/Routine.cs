namespace Engine;

/// <summary>A running iterator of a component; can be awaited by another one with <c>yield return</c>.</summary>
public sealed class Routine : IWait
{
    internal Routine() { }

    public bool Done { get; internal set; }
}
