/*
 * FadeIn and FadeOut only record a fade through Fade; OnFrame then draws it frame by frame. Ins is
 * null until the dialog has been created.
 */
namespace GameUI;

/// <summary>A fade to or from black. As a dialog it outlasts a change of scene.</summary>
public sealed class BlackScreenFade_Tutorial : DialogUI
{
    public static BaseUIInfo ThisInfo = new(UIType.Tip_BlackScreenFade_Tutorial, ["UI/Dialog/Tutorial/BlackScreenFade_Tutorial"]);

    public static BlackScreenFade_Tutorial? Ins { get; private set; }

    public Image image;

    float timer;
    float time;
    bool fadeOut;
    bool isFading;

    public static void Show() => UI.Dialog.ShowUI<BlackScreenFade_Tutorial>(ThisInfo);
    public static void Close() => UI.Dialog.CloseUI();

    public void FadeIn(float time) => Fade(time, toBlack: false);
    public void FadeOut(float time) => Fade(time, toBlack: true);

    protected override void OnCreated() => Ins = this;

    protected override void OnFrame()
    {
        if (!isFading)
            return;
        timer += Time.Delta;
        // Two seconds with 0.5 elapsed give 0.25, so alpha is 0.25 towards black and 0.75 from it.
        // A time of 0 gives 1 without dividing.
        var share = timer < time ? timer / time : 1;
        image.Color = Color.Black.WithAlpha(fadeOut ? share : 1 - share);
        // A fade to black keeps setting the alpha until another fade replaces it.
        isFading = fadeOut || share < 1;
    }

    void Fade(float seconds, bool toBlack)
    {
        timer = 0;
        time = seconds;
        fadeOut = toBlack;
        isFading = true;
    }
}
