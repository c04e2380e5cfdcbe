/*
 * Folds one button in or out, either animated or at once. SetNowType plays the alpha and position
 * tweens for Open and Close, while the Init values go to Stand, which sets the state directly.
 * When the alpha tween finishes, OnFinish decides from the alpha reached whether the button takes
 * input. Either tween may be missing.
 */
namespace GameUI;

/// <summary>A button that can be folded away. Its tweens start at the unfolded position.</summary>
public sealed class TopRightItemEffect : Component
{
    const float Clear = .95f;

    Group groButton;
    TweenGroupAlpha? tweCanAlpha;
    TweenPosition? twePos;

    protected override void OnCreated()
    {
        groButton = Object.GetOrAdd<Group>();
        tweCanAlpha = Object.Get<TweenGroupAlpha>();
        twePos = Object.Get<TweenPosition>();
        if (tweCanAlpha)
            tweCanAlpha.Finished.Add(OnFinish);
    }

    public void SetNowType(TopRightButtonEffect type)
    {
        switch (type)
        {
            case TopRightButtonEffect.Open or TopRightButtonEffect.Close:
                foreach (var tween in (ReadOnlySpan<Tween?>)[tweCanAlpha, twePos])
                    if (tween)
                        tween.Play(type == TopRightButtonEffect.Close);
                break;
            case TopRightButtonEffect.InitOpen:
                Stand(twePos ? twePos.To : default, true);
                break;
            case TopRightButtonEffect.InitClose:
                Stand(twePos ? twePos.From : default, false);
                break;
        }
    }

    /// <summary>
    /// Without a position tween the point is ignored, so the default that SetNowType then passes
    /// moves nothing.
    /// </summary>
    void Stand(Vector3 at, bool open)
    {
        if (twePos)
            twePos.Current = at;
        groButton.Alpha = open ? 1 : 0;
        groButton.Usable = open;
    }

    /// <summary>Lets the button take input only while it is almost opaque.</summary>
    public void OnFinish()
    {
        // An alpha of 1 gives true and 0 gives false, so one handler serves both directions.
        if (tweCanAlpha)
            groButton.TakesHits = groButton.Usable = tweCanAlpha.Current >= Clear;
    }
}
