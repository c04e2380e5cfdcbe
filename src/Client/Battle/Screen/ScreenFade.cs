namespace Game;

/// <summary>Covers the whole screen with black, or uncovers it.</summary>
public class ScreenFade : Singleton<ScreenFade>
{
    float alpha, time, timer;
    bool fadeOut;

    protected override void OnCreated()
    {
        base.OnCreated();
        Active = false;
    }

    /// <summary>The screen stays covered until <see cref="FadeIn"/>.</summary>
    /// <param name="color">Ignored; the cover is always black.</param>
    public void FadeOut(Color color, float time) => Fade(time, true);

    /// <inheritdoc cref="FadeOut"/>
    public void FadeIn(Color color, float time) => Fade(time, false);

    public void TestFadeIn() => FadeIn(Color.Black, 2);
    public void TestFadeOut() => FadeOut(Color.Black, 2);

    void Fade(float time, bool fadeOut)
    {
        (this.time, this.fadeOut, timer, alpha) = (time, fadeOut, 0, fadeOut ? 0 : 1);
        Active = true;
    }

    protected override void OnLateFrame()
    {
        timer += Time.Delta;
        alpha = Maths.Clamp01(fadeOut ? timer / time : 1 - timer / time);
        if (!fadeOut && alpha <= 0)
            Active = false;
    }

    protected override void OnOverlay() => Overlay.Fill(new(0, 0, App.Width, App.Height), Color.Black.WithAlpha(alpha));
}
