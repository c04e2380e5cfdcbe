namespace Game;

/// <summary>A sound of the field, heard while the fight is on the screen and the player has switched sounds on.</summary>
public class GameAudioControl : Component
{
    SoundSource? _audioSource;

    protected override void OnCreated()
    {
        var controller = AudioController.Instance;
        if (!controller)
            return;
        _audioSource = Object.Get<SoundSource>();
        if (!_audioSource)
        {
            Log.Info($"{Object} have no audio source");
            return;
        }
        if (GameManager.ins)
            _audioSource.Active = GameManager.ins.IsShow;
        controller.OnSfxChange += OnSfxChange;
    }

    void OnSfxChange(bool on) => _audioSource!.Mute = !on;

    protected override void OnDestroyed()
    {
        if (AudioController.Instance is var controller && controller)
            controller.OnSfxChange -= OnSfxChange;
    }
}
