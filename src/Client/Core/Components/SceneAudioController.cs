/*
 * Enabled controllers keep themselves in a shared list, so one static call starts a fade routine
 * on each, which lowers that object's own sound.
 */
using System.Collections;

namespace GameClient;

/// <summary>Lets the sound on its object fade away with all others of the scene, within a second.</summary>
public sealed class SceneAudioController : Component
{
    const int Steps = 10;

    static readonly List<SceneAudioController> sceneAudios = [];

    SoundSource? _audio;

    protected override void OnEnabled() => sceneAudios.Add(this);
    protected override void OnDisabled() => sceneAudios.Remove(this);
    protected override void OnStarted() => _audio = Object.Get<SoundSource>();

    public static void FadeOutAll()
    {
        foreach (var audio in sceneAudios)
            audio.FadeOut();
    }

    public void FadeOut() => StartRoutine(Fade());

    IEnumerator Fade()
    {
        for (var i = 0; i < Steps && _audio; i++)
        {
            // Takes off a fixed 0.1, not a share of the volume: 0.35 is silent after four steps,
            // and the floor of 0 holds for the rest.
            _audio.Volume = Math.Max(0, _audio.Volume - 1f / Steps);
            yield return Wait.Seconds(1f / Steps);
        }
    }
}
