namespace GameClient;

/// <summary>The place of a film. There are none: what moves is drawn by the game.</summary>
public sealed class MovieTextureCtrl : Component
{
    public string MovieFile = "";
    public RawImage? Target;
    public SoundSource? Audio;
    public bool AutoPlay, playOnLoad;
    public Event OnLoad = new(), OnEnd = new();

    public void Play() { }
    public void Stop() { }
    public void Unload() { }
}
