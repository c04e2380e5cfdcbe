namespace GameUI;

/// <summary>The music of a screen or a scene.</summary>
public sealed class BgmAudioPlay : PlaysAtMoment
{
    protected override void Play() => AudioController.Instance.PlayBGM(audioName, true);
}
