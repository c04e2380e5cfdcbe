namespace GameUI;

/// <summary>Gives its object a sound of the interface, when it is clicked or each time it is shown.</summary>
public sealed class AudioButton : Component, IPointerClick
{
    public AudioEvent audioEvent = AudioEvent.OnClick;
    public AudioName audioName = AudioName.Audio_Normal_Button;

    protected override void OnEnabled() => PlayOn(AudioEvent.OnEnable);

    public void OnPointerClick(PointerEvent e) => PlayOnClick();

    /// <summary>Plays the click sound without a click.</summary>
    public void PlayOnClick() => PlayOn(AudioEvent.OnClick);

    void PlayOn(AudioEvent moment)
    {
        if (audioEvent == moment && AudioController.Instance is var audio && audio)
            audio.PlayUISfx(audioName);
    }
}
