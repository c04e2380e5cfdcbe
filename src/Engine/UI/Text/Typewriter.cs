namespace Engine;

/// <summary>Reveals the text on its object character by character, in real time. Tags take no time.</summary>
public sealed class Typewriter : Component
{
    float shown;

    public float CharactersPerSecond { get; set; } = 20;
    public bool Revealing { get; private set; }

    /// <summary>Raised only when the text finishes by itself.</summary>
    public Event Finished { get; } = new();

    public void Restart()
    {
        shown = 0;
        Revealing = true;
        Reveal(0);
    }

    public void Finish()
    {
        Revealing = false;
        Reveal(int.MaxValue);
    }

    protected internal override void OnFrame()
    {
        if (!Revealing)
            return;
        shown += CharactersPerSecond * Time.RealDelta;
        if (shown < (Object.Get<Text>()?.CountVisible() ?? 0))
        {
            Reveal((int)shown);
            return;
        }
        Finish();
        Finished.Raise();
    }

    void Reveal(int characters)
    {
        if (Object.Get<Text>() is { } text)
            text.Revealed = characters;
    }
}
