/*
 * Pairs an animation with a sound so that AnimatorPlayer can start both together.
 */
namespace Game;

public class AnimAndAudioObject
{
    public ClipPlayer animatonObject;
    public SoundSource audioSourceObject;
}
