namespace GameUI;

/// <summary>A sound of the fight.</summary>
public sealed class GameSfxPlay : PlaysAtMoment
{
    protected override void Play() => AudioController.Instance.PlayGameSfx(audioName);
}
