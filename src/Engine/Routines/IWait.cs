namespace Engine;

/// <summary>Anything a routine can wait for with <c>yield return</c>; asked once a frame.</summary>
public interface IWait
{
    bool Done { get; }
}
