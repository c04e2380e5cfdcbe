using System.Collections;

namespace GameUI;

// The opening poem. The ends of the template's tweens call these steps one after another.
public partial class ChooseHeroBoard
{
    const float Darkness = 150 / 255f;
    const float FadeSpeed = 2;
    const float VersePause = 3;

    public TweenGroupAlpha twePoem;

    /// <summary>The lines of the poem, hidden at first; the first two are a verse of their own.</summary>
    public List<Text> txtSentences = [];
    public SceneObject GoBlack;
    public Image imgBg;

    float colorA;
    bool isSecondSentences = true;

    /// <summary>The poem's block has faded in or out.</summary>
    public void PoemFinish()
    {
        if (!twePoem.IsForward)
        {
            twePoem.Object.Active = false;
            OnDone();
            return;
        }
        GoBlack.Active = true;
        colorA = Darkness;
        ShowSentence(0);
        AudioController.Instance.PlayGuideAudio("tutorial_FirstStartGame_2");
    }

    /// <summary>Shows the next hidden line from this one on; after the last, the poem fades out.</summary>
    public void ShowSentence(int index)
    {
        if (txtSentences.Skip(index).FirstOrDefault(line => !line.Object.Active) is var next && next)
            next.Object.Active = true;
        else
            twePoem.Play(forward: false);
    }

    /// <summary>The first verse has appeared.</summary>
    public void FisrtOnDone()
    {
        StartRoutine(ShowSentence2(isSecondSentences ? VersePause : 0, () =>
        {
            txtSentences[0].Object.Active = txtSentences[1].Object.Active = false;
            ShowSentence(2);
        }));
        isSecondSentences = false;
    }

    public IEnumerator ShowSentence2(float time, Action onDone)
    {
        yield return Wait.Seconds(time);
        onDone();
    }

    public void FirstDoneAudio() => AudioController.Instance.PlayGuideAudio("tutorial_FirstStartGame_3");

    public void OnDone() => StartRoutine(OnDoneCorotine());

    public IEnumerator OnDoneCorotine()
    {
        colorA = 0;
        yield return Wait.Seconds(1);
        GoBlack.Active = false;
        ShowHeros(true);
        ShowNanzhu();
    }

    protected override void OnFrame()
    {
        if (GoBlack.Active)
            imgBg.Color = Color.Black.WithAlpha(Maths.Blend(imgBg.Color.A, colorA, FadeSpeed * Time.Delta));
    }
}
