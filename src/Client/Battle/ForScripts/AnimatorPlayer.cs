/*
 * Switches the pairs off on creation, then plays them one at a time in array order, each after a
 * random pause. Play only waits and loops; PlayNext moves lastIndex on, so a call to it from
 * elsewhere uses up an entry of the same sequence. LaterCloseObject hides an animation's object
 * when its clip has run its length.
 */
using System.Collections;
using Tz4;

namespace Game;

/// <summary>Plays each of its animations once, in any order, with pauses between them.</summary>
public class AnimatorPlayer : Component
{
    /// <summary>The range of the pause between two animations, in seconds.</summary>
    public float minTime = 1, maxTime = 10;
    public AnimAndAudioObject[] AaAobjects = [];

    int lastIndex = -1;

    protected override void OnCreated()
    {
        AaAobjects.Unset();
        foreach (var pair in AaAobjects)
            pair.animatonObject.Active = pair.audioSourceObject.Active = false;
    }

    protected override void OnStarted() => StartRoutine(Play());

    IEnumerator Play()
    {
        while (lastIndex < AaAobjects.Length)
        {
            // The pause counts from the start of the previous animation, so a clip longer than the
            // pause overlaps the next one.
            yield return Wait.Seconds(RandomStream.Looks.Range(minTime, maxTime));
            PlayNext();
        }
    }

    public void PlayNext()
    {
        // With 3 entries the index runs from -1 to 0, 1 and 2; the fourth call makes it 3, plays
        // nothing and so ends the loop in Play.
        if (++lastIndex >= AaAobjects.Length)
            return;
        var (animation, sound) = (AaAobjects[lastIndex].animatonObject, AaAobjects[lastIndex].audioSourceObject);
        animation.Active = sound.Active = true;
        animation.Play();
        sound.Play();
        StartRoutine(LaterCloseObject(animation.Clip!.Length, animation.Object));
    }

    public IEnumerator LaterCloseObject(float time, SceneObject obj)
    {
        yield return Wait.Seconds(time);
        obj.Active = false;
    }
}
