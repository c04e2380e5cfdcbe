namespace GameUI;

/// <summary>Holds the sound of a cut scene.</summary>
public sealed class CGAudioPlay : Component
{
    public AudioName audioName;
    public PlayOn playOn;
    public bool IsBkMusic;
    public bool IsStopOnDisable;
}
