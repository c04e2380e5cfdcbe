namespace Game;

/// <summary>Fades the view of the main interface's camera from a colour or into it.</summary>
public class MainUICameraFade : Singleton<MainUICameraFade>
{
    /// <summary>Covers the view.</summary>
    public PotSprite blackBK;

    Color color;
    float time, timer = float.PositiveInfinity;
    bool fadeOut;

    protected override void OnCreated()
    {
        base.OnCreated();
        Show(false);
    }

    public void FadeIn(Color color, float time) => Fade(color, time, false);

    /// <summary>Fades the view out and restores it at the end.</summary>
    public void FadeOut(Color color, float time) => Fade(color, time, true);

    void Fade(Color color, float time, bool fadeOut)
    {
        this.color = color;
        this.time = time;
        this.fadeOut = fadeOut;
        timer = 0;
        blackBK.Color = color.WithAlpha(fadeOut ? 0 : 1);
        Show(true);
    }

    void Show(bool shown) => Active = blackBK.Active = blackBK.Object.Active = shown;

    protected override void OnFrame()
    {
        timer += Time.Delta;
        var a = fadeOut ? timer / time : 1 - timer / time;
        blackBK.Color = color.WithAlpha(Maths.Clamp01(a));
        if (timer >= time)
            Show(false);
    }
}
