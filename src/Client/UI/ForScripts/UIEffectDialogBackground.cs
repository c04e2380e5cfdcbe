namespace GameUI;

/// <summary>Lets the veil behind a dialog fade in each time it is shown.</summary>
public class UIEffectDialogBackground : Component
{
    public TweenAlpha tweAlpha;
    public float duration = .2f;

    protected override void OnCreated() => tweAlpha.Duration = duration;
    protected override void OnEnabled() => tweAlpha.Play();
    protected override void OnDisabled() => tweAlpha.Reset();
}
