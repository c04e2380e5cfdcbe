/*
 * Animates the scale, the alpha or both of a target group frame by frame, without tweens. Enabling
 * the component starts the opening and PlayCloseAnimation the closing; both go through
 * PlayUIAnimation, which sets the start and goal values that OnFrame then approaches. Finish stops
 * the movement and, after a closing, switches the target's object off, so an owner that wants the
 * closing to be seen must not hide the panel itself.
 */
namespace GameUI;

/// <summary>Lets a panel swell and fade softly in when it is shown, and back before it is switched off.</summary>
public class UIEffectCommon : Component
{
    public enum UIAdminationType
    {
        None,
        OpenDialog,
        CloseDialog,
    }

    public enum UIEffectType
    {
        None,
        Alpha,
        Scale,
        AlphaAndScale,
    }

    const float Near = .01f, MaxSpeed = 100;

    public UIEffectType uiEffectType;
    public Group? target;
    public float scaleMin = .5f, scaleMax = 1, alphaMin, alphaMax = 1;

    /// <summary>About how many seconds the movement takes.</summary>
    public float durationTime = .05f;

    bool isPlaying, isSetActive;
    Vector3 iniScale = Vector3.One;
    float scaleSpeed = 1, targetScale = 1, currentScale = 1, alphaSpeed = 1, targetAlpha = 1;

    bool Scales => uiEffectType is UIEffectType.Scale or UIEffectType.AlphaAndScale;
    bool Fades => uiEffectType is UIEffectType.Alpha or UIEffectType.AlphaAndScale;

    protected override void OnCreated()
    {
        if (!target)
            target = Object.Get<Group>();
        // Read once, before an animation touches the scale, because each later scale is a multiple
        // of it.
        iniScale = target!.Place.LocalScale;
    }

    protected override void OnEnabled() => PlayUIAnimation(UIAdminationType.OpenDialog);

    public void PlayCloseAnimation() => PlayUIAnimation(UIAdminationType.CloseDialog);

    public void PlayUIAnimation(UIAdminationType type)
    {
        if (type == UIAdminationType.None)
            return;
        isSetActive = type == UIAdminationType.CloseDialog;
        isPlaying = true;
        // Both effects start from their end value, not from where an interrupted movement stood:
        // with the defaults a closing begins at scale 1 and heads for .5.
        if (Scales)
        {
            (currentScale, targetScale) = isSetActive ? (scaleMax, scaleMin) : (scaleMin, scaleMax);
            target!.Place.LocalScale = iniScale * currentScale;
        }
        if (Fades)
            (target!.Alpha, targetAlpha) = isSetActive ? (alphaMax, alphaMin) : (alphaMin, alphaMax);
    }

    protected override void OnFrame()
    {
        if (!isPlaying)
            return;
        if (Scales)
        {
            // Smoothing closes in on its goal by ever smaller steps, so a gap below Near counts as
            // arrival: .991 on the way to 1 is enough. When both effects run, the first to arrive
            // ends the movement.
            if (MathF.Abs(currentScale - targetScale) < Near)
            {
                currentScale = targetScale;
                target!.Place.LocalScale = iniScale;
                Finish();
                return;
            }
            currentScale = Maths.Smooth(currentScale, targetScale, ref scaleSpeed, durationTime, MaxSpeed, Time.RealDelta);
            target!.Place.LocalScale = iniScale * currentScale;
        }
        if (!Fades)
            return;
        if (MathF.Abs(target!.Alpha - targetAlpha) < Near)
        {
            target.Alpha = targetAlpha;
            Finish();
        }
        else
            target.Alpha = Maths.Smooth(target.Alpha, targetAlpha, ref alphaSpeed, durationTime, MaxSpeed, Time.RealDelta);
    }

    void Finish()
    {
        isPlaying = false;
        if (isSetActive)
            target!.Object.Active = false;
    }
}
