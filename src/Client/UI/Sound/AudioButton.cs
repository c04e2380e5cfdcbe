namespace GameUI;

/// <summary>Gives its object a sound of the interface, when it is clicked or each time it is shown.</summary>
public sealed class AudioButton : Component, IPointerClick
{
    public AudioEvent audioEvent = AudioEvent.OnClick;
    public AudioName audioName = AudioName.Audio_Normal_Button;

    protected override void OnEnabled()
    {
        if (audioEvent == AudioEvent.OnEnable)
            AudioController.Instance.PlayUISfx(audioName);
    }

    public void OnPointerClick(PointerEvent e) => PlayOnClick();

    /// <summary>Sounds as if it were clicked.</summary>
    public void PlayOnClick()
    {
        if (audioEvent == AudioEvent.OnClick)
            AudioController.Instance.PlayUISfx(audioName);
    }
}
