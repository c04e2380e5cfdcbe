namespace GameUI;

/// <summary>The poem with which the first fight opens, one line after the other.</summary>
public sealed class AdventurePoemDialog : DialogUI
{
    public static BaseUIInfo ThisInfo = new(UIType.Dialog_AdventurePoem, ["UI/Dialog/Adventure/AdventurePoemDialog"]);

    public TweenGroupAlpha twePoem;
    public TweenPosition tweenPosition;
    public Text[] txtSentences = [];

    /// <summary>Runs when the poem has faded away.</summary>
    public Action? _onDone;

    public static void Show()
    {
        UI.Dialog.ShowUI<AdventurePoemDialog>(ThisInfo);
        AudioController.Instance.PlayBGM(AudioName.Music_TutorialFight, true);
        AudioController.Instance.PlayGuideAudio("tutorial_FirstStartGame_Poem");
    }

    public static void Close() => UI.Dialog.CloseUI();

    protected override void OnStarted() => tweenPosition.Active = !Client.Config.IsTVMode;

    /// <summary>The whole poem has faded in or out.</summary>
    public void PoemFinish()
    {
        if (twePoem.IsForward)
        {
            ShowSentence();
            return;
        }
        twePoem.Object.Active = false;
        _onDone?.Invoke();
    }

    /// <summary>Shows the next line, or lets the poem fade after the last.</summary>
    public void ShowSentence()
    {
        if (Array.Find(txtSentences, line => !line.Object.Active) is var next && next)
            next.Object.Active = true;
        else
            twePoem.Play(false);
    }
}
