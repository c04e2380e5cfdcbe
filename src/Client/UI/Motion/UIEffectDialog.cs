namespace GameUI;

/// <summary>
/// The opening and closing of a dialog. Owners that want to see it close call <see cref="PlayUIAnimation"/> instead of
/// switching the object off.
/// </summary>
public class UIEffectDialog() : UIEffect(UIAnimationMode.Both)
{
    public enum UIAnimationType
    {
        None,
        OpenDialog,
        CloseDialog,
    }

    static readonly Curve swell = new(new CurveKey(0, 0, 0, 1), new CurveKey(.7f, 1.1f), new CurveKey(1, 1)),
        rise = new(new CurveKey(0, 0, 0, 1), new CurveKey(1, 1, 1));

    public TweenScale? tweScale;
    public TweenGroupAlpha? tweAlpha;

    /// <summary>Raised when the dialog has opened. Hiding the dialog clears this event and <see cref="onPlay"/>.</summary>
    public event Action? onDone;

    /// <summary>An animation starts (true) or ends.</summary>
    public event Action<bool>? onPlay;
    public event Action? beforClose, beforOpen;

    protected override Tween ScaleTween
    {
        get
        {
            if (!tweScale)
            {
                tweScale = Make<TweenScale>(swell, .3f);
                tweScale.To = Vector3.One;
            }
            return tweScale;
        }
    }

    protected override Tween AlphaTween
    {
        get
        {
            if (!tweAlpha)
            {
                tweAlpha = Make<TweenGroupAlpha>(rise, .3f);
                tweAlpha.To = 1;
            }
            return tweAlpha;
        }
    }

    protected override void OnCreated() => CheckComponent();
    protected override void OnEnabled() => PlayUIAnimation(UIAnimationType.OpenDialog);
    protected override void OnDisabled() => (onDone, onPlay) = (null, null);

    public void PlayUIAnimation(UIAnimationType type)
    {
        if (type == UIAnimationType.OpenDialog)
        {
            beforOpen?.Invoke();
            if (Play(true))
            {
                onPlay?.Invoke(true);
                return;
            }
            var done = onDone;
            onDone = null;
            done?.Invoke();
        }
        else if (type == UIAnimationType.CloseDialog)
        {
            beforClose?.Invoke();
            if (Play(false))
                onPlay?.Invoke(true);
            else
                Object.Active = false;
        }
    }

    protected override void OnPlayed(bool opened)
    {
        // Hiding clears the listeners, so they are saved to be told of the end.
        var played = onPlay;
        if (opened)
            onDone?.Invoke();
        else
            Object.Active = false;
        played?.Invoke(false);
    }
}
