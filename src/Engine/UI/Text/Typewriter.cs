namespace Engine;

/// <summary>Reveals the text on its object character by character.</summary>
public sealed class Typewriter : Component
{
    public float CharactersPerSecond { get; set; } = 20;
    public bool Revealing => throw new NotImplementedException();

    /// <summary>Only when the text ended by itself.</summary>
    public Event Finished { get; } = new();
    public void Restart() => throw new NotImplementedException();
    public void Finish() => throw new NotImplementedException();
}
