namespace GameUI;

/// <summary>A poem that fades in, shows one line after the other and fades out. The template's tweens call the steps.</summary>
public abstract class PoemDialog : DialogUI
{
    public TweenGroupAlpha twePoem;
    public Text[] txtSentences = [];

    /// <summary>Runs when the poem has faded out.</summary>
    public Action? _onDone;

    /// <summary>Called when the whole poem has faded in or out.</summary>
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
            twePoem.Play(forward: false);
    }
}
