namespace GameUI;

/// <summary>A label that rises and fades. A faded one can be used again.</summary>
public abstract class FloatingTipItem : Component
{
    public TweenAlpha tweAlpha;
    public TweenPosition twePos;
    public TweenScale? tweScale;

    public bool IsFaded => tweAlpha.Current <= 0;

    public abstract void ShowGold(int count);

    protected void Play()
    {
        Object.Active = true;
        foreach (var tween in (Tween?[])[tweAlpha, twePos, tweScale])
        {
            if (!tween)
                continue;
            tween.Reset();
            tween.Play();
        }
    }
}
