/*
 * Drives the saturation of the QarnLuminance effect for a set time. StartAnim stores the curve,
 * restarts the timer and switches on both this component and the effect. OnFrame then writes the
 * curve's value into the effect until the time is up.
 */
namespace Game;

/// <summary>Animates the screen's saturation along a curve.</summary>
public class QarnLuminanceHolder : Component
{
    Curve curve = new();
    float time, timer;
    bool disableAfterAnim;

    public static QarnLuminanceHolder? ins { get; private set; }

    protected override void OnCreated()
    {
        ins = this;
        Active = false;
    }

    /// <param name="curve">The saturation over a time from 0 to 1.</param>
    /// <param name="disableAfterAnim">If false, the final saturation stays.</param>
    public void StartAnim(Curve curve, float time, bool disableAfterAnim)
    {
        this.curve = curve;
        this.time = time;
        this.disableAfterAnim = disableAfterAnim;
        timer = 0;
        Active = true;
        if (QarnLuminance.ins)
            QarnLuminance.ins.Active = true;
    }

    public void DisableEffect()
    {
        Active = false;
        if (QarnLuminance.ins)
            QarnLuminance.ins.Active = false;
    }

    protected override void OnFrame()
    {
        timer += Time.Delta;
        if (QarnLuminance.ins is var effect && effect)
        {
            effect.saturation = curve.At(timer / time);
            if (timer >= time && disableAfterAnim)
                effect.Active = false;
        }
        // This stands outside the check for the effect, so the animation also ends when there is
        // none.
        if (timer >= time)
            Active = false;
    }
}
