namespace Game;

/// <summary>An animation with its sound.</summary>
public class AnimAndAudioObject
{
    public ClipPlayer animatonObject;
    public SoundSource audioSourceObject;
}
