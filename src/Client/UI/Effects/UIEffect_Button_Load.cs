namespace GameUI;

/// <summary>An effect round a button, as large as the button. It waits until the dialog has opened.</summary>
public class UIEffect_Button_Load : UIEffect_LoadOnStart
{
    public RectPlace? widButton;
    public UIEffectDialog? uiEffect;

    /// <summary>Whether the effect starts hidden.</summary>
    public bool isOn;
    public int renderDepth = Material.FirstTransparent;

    protected override bool IsHeldBack => uiEffect && uiEffect.IsPlaying;

    protected override void OnStarted()
    {
        base.OnStarted();
        if (!goEffect)
            return;
        if (widButton && goEffect.Get<UIEffect_Button_Set>() is { } set)
            set.SetPos(widButton.Size / 2, renderDepth);
        if (isOn)
            OnUIEffectPlay(true);
        else if (uiEffect)
            OnUIEffectPlay(uiEffect.IsPlaying);
    }

    protected override void OnEnabled()
    {
        if (uiEffect)
            uiEffect.onPlay += OnUIEffectPlay;
    }

    protected override void OnDisabled()
    {
        if (uiEffect)
            uiEffect.onPlay -= OnUIEffectPlay;
    }

    /// <param name="isPlay">Whether the dialog is opening or closing.</param>
    public void OnUIEffectPlay(bool isPlay) => Show(!isPlay);
}
