/*
 * Reads and flips one of two AudioController flags, chosen by isMusic, and keeps no copy of it.
 * Enabling shows the current flag; a click negates it first and then shows it.
 */
namespace GameUI;

/// <summary>The player's switch for the sound or for the music.</summary>
public sealed class AudioToggleButton : Component, IPointerClick
{
    /// <summary>Shows the switch: 1 is on.</summary>
    public Slider? SoundSlider;
    public bool isMusic;

    protected override void OnEnabled() => SetToggle(IsOn);

    /// <summary>
    /// The assignment yields the negated value itself, without reading the flag again.
    /// </summary>
    public void OnPointerClick(PointerEvent e) => SetToggle(IsOn = !IsOn);

    public void SetToggle(bool on)
    {
        if (SoundSlider)
            SoundSlider.Value = on ? 1 : 0;
    }

    bool IsOn
    {
        get => isMusic ? AudioController.Instance.IsMusicOn : AudioController.Instance.IsAudioOn;
        set
        {
            if (isMusic)
                AudioController.Instance.IsMusicOn = value;
            else
                AudioController.Instance.IsAudioOn = value;
        }
    }
}
