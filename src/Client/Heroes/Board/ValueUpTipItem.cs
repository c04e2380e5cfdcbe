/*
 * Shows one line of text, staggers its three tweens by the line's index, and destroys its object
 * when finished or disabled.
 */
namespace GameUI;

/// <summary>One floating line of gained or lost attributes.</summary>
public class ValueUpTipItem : Component
{
    const float FadeDelay = .2f;

    public Text labTip;
    public TweenGroupAlpha tweAlpha;
    public TweenPosition twePosition;
    public TweenScale tweScale;

    /// <summary>Seconds from one line to the next.</summary>
    public float oneTime = .5f;

    public void SetItemData(string text, int index)
    {
        labTip.Value = text;
        // With oneTime at .5, index 2 starts moving after 1 second, and its alpha and scale follow
        // at 1.2.
        Start(twePosition, index * oneTime);
        Start(tweAlpha, index * oneTime + FadeDelay);
        Start(tweScale, index * oneTime + FadeDelay);
    }

    static void Start(Tween tween, float delay)
    {
        tween.Delay = delay;
        tween.Reset();
        tween.Play();
    }

    public void OnFinish() => Object.Destroy();

    protected override void OnDisabled() => OnFinish();
}
