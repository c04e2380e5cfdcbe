/*
 * Moves a material property of each part, and the label's alpha, between 0 and 1 over a set time.
 * Setting fadeIn or fadeOut requests a fade, and OnFrame then runs Appear or Vanish, with fadeIn
 * going first if both are set. Both take their progress from timer, which they set in the first
 * frame of a fade.
 */
namespace Game;

/// <summary>Fades a model in or out.</summary>
public class ModelFade : Component
{
    /// <summary>Weapon particles are shown again only above this device score.</summary>
    const int ParticleScore = 60;

    public bool fadeOut, fadeIn;
    public FadeInfo[] fadeInfos = [];
    public float fadeOutTime, fadeInTime = 3;

    /// <summary>A label that fades with the model.</summary>
    public HUDText? hud;

    /// <summary>When the fade began; -1 before it has.</summary>
    double timer = -1;
    CharacterRenderer? characterRenderer;

    protected override void OnCreated() => characterRenderer = Object.Get<CharacterRenderer>();

    public void FadeIn()
    {
        foreach (var part in fadeInfos)
            part.renderer.Active = false;
        ShowParticles(false);
        fadeIn = true;
    }

    protected override void OnFrame()
    {
        if (fadeIn)
            Appear();
        else if (fadeOut)
            Vanish();
    }

    void Appear()
    {
        if (timer < 0)
        {
            timer = Time.Now;
            // The renderers that FadeIn hid return in the frame where Show sets them to 0, so the
            // model does not flash up at its former visibility.
            foreach (var part in fadeInfos)
                part.renderer.Active = true;
        }
        var passed = (float)(Time.Now - timer);
        // With the default 3 seconds, 1.5 passed gives .5; the frame that goes beyond 3 still
        // shows a clamped 1 before the fade ends.
        Show(passed / fadeInTime);
        if (passed <= fadeInTime)
            return;
        if (DeviceLevel.Score > ParticleScore)
            ShowParticles(true);
        fadeIn = false;
        timer = -1;
    }

    void Vanish()
    {
        if (timer < 0)
        {
            timer = Time.Now;
            ShowParticles(false);
        }
        var passed = (float)(Time.Now - timer);
        Show(1 - passed / fadeOutTime);
        fadeOut = passed <= fadeOutTime;
    }

    void Show(float part)
    {
        foreach (var info in fadeInfos)
            info.renderer.Material.Set(info.property, Maths.Clamp01(part));
        if (hud)
            hud.groText.Alpha = Maths.Clamp01(part);
    }

    void ShowParticles(bool shown)
    {
        if (characterRenderer)
            characterRenderer.ShowWeaponPartical = shown;
    }
}
