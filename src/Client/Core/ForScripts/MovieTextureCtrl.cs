namespace GameClient;

/// <summary>A film player that does nothing: the game has no films.</summary>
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
