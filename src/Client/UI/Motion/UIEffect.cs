namespace GameUI;

/// <summary>
/// Lets its object grow and fade in each time it is shown, and shrink and fade out before it is switched off. The tweens are
/// made when the template has none.
/// </summary>
public abstract class UIEffect(UIAnimationMode mode) : Component
{
    public UIAnimationMode mode = mode;
    public UIAnimationClass openClass = UIAnimationClass.Both, closeClass = UIAnimationClass.Both;

    /// <summary>Further tweens that play along. The animation does not wait for them.</summary>
    public List<Tween> moreOpen = [], moreClose = [];

    bool isDoneFinish;
    bool? wasOpening;

    public bool IsPlaying { get; private set; }

    protected abstract Tween ScaleTween { get; }
    protected abstract Tween AlphaTween { get; }

    /// <summary>Makes the tweens that the mode and the classes need.</summary>
    public void CheckComponent()
    {
        if (mode == UIAnimationMode.None)
            return;
        if (Scales(openClass) || Scales(closeClass))
            _ = ScaleTween;
        if (Fades(openClass) || Fades(closeClass))
            _ = AlphaTween;
    }

    /// <summary>Returns whether an animation has started. If not, the caller applies the change at once.</summary>
    protected bool Play(bool open)
    {
        var plays = mode == UIAnimationMode.Both || mode == (open ? UIAnimationMode.Open : UIAnimationMode.Close);
        if (plays)
        {
            // An animation that is reversed half-way continues from its current state.
            var anew = mode != UIAnimationMode.Both || wasOpening == open;
            var moves = open ? openClass : closeClass;
            IsPlaying = isDoneFinish = true;
            if (Scales(moves))
                PlayMain(ScaleTween, open, anew);
            if (Fades(moves))
                PlayMain(AlphaTween, open, anew);
            foreach (var tween in open ? moreOpen : moreClose)
                Play(tween, true, true);
        }
        wasOpening = open;
        return plays;
    }

    /// <summary>The first tween that finishes ends the animation.</summary>
    public void OnFinished()
    {
        if (!isDoneFinish)
            return;
        IsPlaying = isDoneFinish = false;
        OnPlayed(wasOpening == true);
    }

    protected abstract void OnPlayed(bool opened);

    protected T Make<T>(Curve curve, float duration) where T : Tween
    {
        var tween = Object.Add<T>();
        tween.Active = false;
        tween.Curve = curve;
        tween.Duration = duration;
        return tween;
    }

    void PlayMain(Tween tween, bool forward, bool anew)
    {
        tween.Finished.Remove(OnFinished);
        tween.Finished.Add(OnFinished);
        Play(tween, forward, anew);
    }

    static void Play(Tween tween, bool forward, bool anew)
    {
        if (anew)
            tween.Reset();
        tween.Play(forward);
    }

    static bool Scales(UIAnimationClass moves) => moves is UIAnimationClass.Scale or UIAnimationClass.Both;
    static bool Fades(UIAnimationClass moves) => moves is UIAnimationClass.Alpha or UIAnimationClass.Both;
}
