/*
 * Opens the poem's dialog and then starts its background music and guide audio, so a caller needs
 * only Show and Close.
 */
namespace GameUI;

/// <summary>The poem with which the first fight opens, one line after the other.</summary>
public sealed class AdventurePoemDialog : PoemDialog
{
    public static BaseUIInfo ThisInfo = new(UIType.Dialog_AdventurePoem, ["UI/Dialog/Adventure/AdventurePoemDialog"]);

    public TweenPosition tweenPosition;

    public static void Show()
    {
        UI.Dialog.ShowUI<AdventurePoemDialog>(ThisInfo);
        AudioController.Instance.PlayBGM(AudioName.Music_TutorialFight, true);
        AudioController.Instance.PlayGuideAudio("tutorial_FirstStartGame_Poem");
    }

    public static void Close() => UI.Dialog.CloseUI();

    /// <summary>
    /// Whether the position tween runs is decided once here, and TV mode keeps it off.
    /// </summary>
    protected override void OnStarted() => tweenPosition.Active = !Client.Config.IsTVMode;
}
