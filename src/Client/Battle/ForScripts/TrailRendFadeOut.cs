/*
 * Remembers the trail's values when enabled, waits for Delay, then scales the chosen ones down to
 * zero over Duration. Disabling restores them, so the next enabling reads full values rather than
 * faded ones.
 */
namespace Game;

/// <summary>Shrinks and fades a trail after a delay.</summary>
public class TrailRendFadeOut : Component
{
    public Trail Trail;
    public float Delay, Duration;

    /// <summary>Which of the trail's lifetime, width and alpha are faded.</summary>
    public bool FadeTime = true, FadeWidth = true, FadeAlpha;

    float timerDelay, timerDuration, oriTrailTime, oriTrailStartWidth, oriTrailEndWidth, oriAlpha;

    protected override void OnEnabled()
    {
        (timerDelay, timerDuration) = (0, 0);
        (oriTrailTime, oriTrailStartWidth, oriTrailEndWidth) = (Trail.Seconds, Trail.StartWidth, Trail.EndWidth);
        if (!FadeAlpha)
            return;
        // The alpha is read from the material below, so a trail without one gets one first.
        if (Trail.SharedMaterials.Length == 0)
            Trail.Material = new(Material.Find("World/Effect")!);
        oriAlpha = Trail.Material.Color.A;
    }

    protected override void OnFrame()
    {
        if (timerDelay < Delay)
        {
            timerDelay += Time.Delta;
        }
        else if (timerDuration < Duration)
        {
            timerDuration += Time.Delta;
            // After .5 of 2 seconds, .75 of each value is left. The clamp keeps the last frame,
            // which may overshoot Duration, from going below zero.
            Show(1 - Maths.Clamp01(timerDuration / Duration));
        }
    }

    void Show(float left)
    {
        if (FadeTime)
            Trail.Seconds = oriTrailTime * left;
        if (FadeWidth)
            (Trail.StartWidth, Trail.EndWidth) = (oriTrailStartWidth * left, oriTrailEndWidth * left);
        if (FadeAlpha)
            Trail.Material.Color = Trail.Material.Color.WithAlpha(oriAlpha * left);
    }

    protected override void OnDisabled()
    {
        // A share of 1 writes the remembered values back unchanged.
        Show(1);
        Trail.Clear();
    }
}
