/*
 * Plays the cell's scale and alpha tweens through UIEffect and keeps the PressScale of the same
 * object off meanwhile. Enabling the cell starts the opening; Play reports whether an animation
 * has started, and OnPlayed follows when the first tween finishes. Because the mode starts as
 * Open, a closing is applied at once unless the mode is changed.
 */
namespace GameUI;

/// <summary>The open and close animation of a list cell. The press effect is off while it plays.</summary>
public class UIEffectListItem() : UIEffect(UIAnimationMode.Open)
{
    public enum UIAnimationType
    {
        None,
        Open,
        Close,
    }

    const float Duration = .15f, Smallest = .8f;

    static readonly Curve swell = new(new CurveKey(0, 0, 0, 1), new CurveKey(.7f, 1.1f), new CurveKey(1, 1)),
        rise = new(new CurveKey(0, 0, 0, 1), new CurveKey(1, 1, 1));

    public TweenScale? effTweScale;
    public TweenAlpha? effTweAlpha;
    PressScale? butScale;

    protected override Tween ScaleTween
    {
        get
        {
            // A tween already set on the cell keeps its own values; those below apply only to one
            // made here.
            if (!effTweScale)
            {
                effTweScale = Make<TweenScale>(swell, Duration);
                effTweScale.Group = 1;
                effTweScale.From = Vector3.One * Smallest;
                effTweScale.To = Vector3.One;
            }
            return effTweScale;
        }
    }

    protected override Tween AlphaTween
    {
        get
        {
            if (!effTweAlpha)
            {
                effTweAlpha = Make<TweenAlpha>(rise, Duration);
                effTweAlpha.Group = 1;
                effTweAlpha.Below = true;
                effTweAlpha.To = 1;
            }
            return effTweAlpha;
        }
    }

    protected override void OnCreated()
    {
        butScale = Object.Get<PressScale>();
        CheckComponent();
    }

    protected override void OnEnabled() => PlayUIAnimation(UIAnimationType.Open);
    protected override void OnDisabled() => SetPressScale(false);

    public void PlayUIAnimation(UIAnimationType type)
    {
        if (type == UIAnimationType.None)
            return;
        var open = type == UIAnimationType.Open;
        var plays = Play(open);
        // When Play returns false, no animation will lead to OnPlayed, so the outcome is settled
        // here: an opening without animation has its press effect at once, and a closing hides the
        // cell.
        SetPressScale(!plays);
        if (!plays && !open)
            Object.Active = false;
    }

    protected override void OnPlayed(bool opened)
    {
        if (!opened)
            Object.Active = false;
        SetPressScale(opened);
    }

    void SetPressScale(bool on)
    {
        if (butScale)
            butScale.Active = on;
    }
}
