using System.Collections;

namespace GameUI;

/// <summary>A marquee: it fades in, scrolls its texts across one after the other, and fades out. Its template is UI/Parts/Marquee.</summary>
public sealed class SimpleBroadcastTip : Component
{
    const float BandWidth = 1000;

    public TweenGroupAlpha canvasAlpha;

    /// <summary>Moves the text; it starts at the band's right edge.</summary>
    public TweenPosition tweenTextPos;
    public Text content;

    /// <summary>Seconds for each pixel of travel.</summary>
    public float perPixelXTime = .0028f;

    /// <summary>The first one is showing.</summary>
    readonly Queue<string> broadcasts = [];
    bool isShowing;

    protected override void OnEnabled() => ResetState();
    protected override void OnDisabled() => ResetState();

    public void AddMsg(string? msg)
    {
        if (string.IsNullOrEmpty(msg))
            return;
        broadcasts.Enqueue(msg);
        if (!isShowing && Object.ActiveInTree)
            StartRoutine(ShowSystemBroadcast());
    }

    /// <summary>Hides the band at once. The texts stay queued for the next run.</summary>
    public void ResetState()
    {
        StopRoutine();
        isShowing = false;
        tweenTextPos.Reset();
        canvasAlpha.Reset();
        tweenTextPos.Active = canvasAlpha.Active = false;
        content.Value = "";
    }

    internal void DropTexts()
    {
        ResetState();
        broadcasts.Clear();
    }

    IEnumerator ShowSystemBroadcast()
    {
        isShowing = true;
        yield return Reveal.AwaitEnd();
        yield return ShowCanvas();
        while (broadcasts.TryPeek(out var text))
        {
            yield return ShowTextOnce(text);
            broadcasts.Dequeue();
        }
        isShowing = false;
        HideCanvas();
    }

    IEnumerator ShowCanvas()
    {
        canvasAlpha.Reset();
        canvasAlpha.Play();
        yield return Wait.RealSeconds(canvasAlpha.Duration);
    }

    IEnumerator ShowTextOnce(string text)
    {
        content.Value = text;
        var travel = content.PreferredWidth + BandWidth;
        tweenTextPos.To = tweenTextPos.From - new Vector3(travel, 0, 0);
        tweenTextPos.Duration = travel * perPixelXTime;
        tweenTextPos.Reset();
        tweenTextPos.Play();
        yield return Wait.RealSeconds(tweenTextPos.Duration);
    }

    void HideCanvas()
    {
        content.Value = "";
        canvasAlpha.Play(false);
    }
}
